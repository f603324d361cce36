namespace Gloamfield.Client.Ui;

/// <summary>A screen that is opened without a parameter.</summary>
public abstract class UIDisplay : LogicUIBase;

/// <summary>A screen that shows what it is opened with. T is its class in <see cref="Util.Utils.UIParameter"/>.</summary>
public abstract class UIDisplay<T> : LogicUIBase where T : class
{
    public T DisplayData { get; private set; } = null!;

    protected internal sealed override void TakeParameter(object? parameter) => DisplayData = (T)parameter!;
}
