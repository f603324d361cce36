namespace Gloamfield.Client.Ui;

/// <summary>Rows or cells that are replaced as a whole: the list of most screens.</summary>
public sealed class RecyclerGridAdapter : RecyclerAdapter;
