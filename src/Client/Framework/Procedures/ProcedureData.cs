namespace Gloamfield.Client.Framework;

/// <summary>What one procedure leaves for the next.</summary>
public sealed class ProcedureData
{
    public LoadSceneResourceFile? LoadSceneFile { get; set; }

    public sealed record LoadSceneResourceFile(string ArtSceneFile, string LogicSceneFile, Type ChangeToProcedure);
}
