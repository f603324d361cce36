namespace Gloamfield.Client.Framework;

/// <summary>Waits for the pictures that were asked for ahead, so that what the bar uncovers is seen at once and whole.</summary>
public sealed class ProcedureWorkPictures : ProcedureWorkBase
{
    protected override void OnEnter()
    {
        MaxWorkCount = 1;
        Load(ClientEntry.Stage!.Pictures.FinishReading, IncrementWork, static reason => $"load picture error:{reason}");
    }
}
