namespace Gloamfield.Server.Shop;

/// <summary>Whatever rewards orders of any kind, such as the top-up events.</summary>
public interface IOrderListener
{
    /// <param name="price">In dollars.</param>
    void Ordered(Player player, float price);
}
