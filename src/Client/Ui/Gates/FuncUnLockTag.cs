namespace Gloamfield.Client.Ui;

/// <summary>Marks the button to which a function's icon flies when it opens.</summary>
public sealed class FuncUnLockTag : GameComponent
{
    public Function funtion { get; set; }

    public void SetFunction(Function function)
    {
        funtion = function;
        if (function != Function.None)
            ClientEntry.Global.RegisterFunction(function, Transform);
    }

    protected override void OnWoken() => SetFunction(funtion);
}
