namespace Gloamfield.Reserve.Helpers;

public static class Attributes
{
    /// <summary>The public classes that carry a mark, among those of the program that defines the mark.</summary>
    public static Type[] GetTypesByAttributes<TAttr>() where TAttr : Attribute =>
        Array.FindAll(typeof(TAttr).Assembly.GetExportedTypes(), static type => type.IsDefined(typeof(TAttr), inherit: true));
}
