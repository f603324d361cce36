namespace Gloamfield.Client.State;

/// <summary>A form in which a record lies in its file. What goes wrong is logged, and the game goes on.</summary>
public interface ISerializer
{
    void Serialize(object record, string filePath);

    /// <summary>None for a file that is missing or damaged.</summary>
    T? Deserialize<T>(string filePath) where T : class;
}
