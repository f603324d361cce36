using System.Numerics;
using Gloamfield.Client.Framework;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Battle.View;

/// <summary>The numbers that rise from what is hit. They come from a pool: dozens begin in every second.</summary>
public sealed class DamageTextGenerate : GameComponent
{
    private const int Prepared = 200;

    public Template DamageText = null!;

    private readonly Queue<DamageText> _pools = new();
    private readonly Queue<DamageText> _useList = new(); // all take equally long: the first one ends first

    /// <summary>How many are seen now.</summary>
    public int UseCount => _useList.Count;

    /// <param name="multiple">The damage as a multiple of the attacker's attack.</param>
    public void PopText(PopTextType type, int content, Vector2 position, float multiple)
    {
        var text = _pools.Count > 0 ? _pools.Dequeue() : DamageText.Create<DamageText>(Object);
        text.Object.Active = true;
        text.SetText(type, content, position, multiple);
        _useList.Enqueue(text);
    }

    protected override void OnWoken()
    {
        if (!ClientEntry.Global.FightDamageText)
            return;
        for (var i = 0; i < Prepared; i++)
            Return(DamageText.Create<DamageText>(Object));
    }

    protected override void OnUpdated(float seconds)
    {
        for (var left = _useList.Count; left > 0; left--)
        {
            var text = _useList.Dequeue();
            if (text.Advance(seconds))
                _useList.Enqueue(text);
            else
                Return(text);
        }
    }

    private void Return(DamageText text)
    {
        text.Object.Active = false;
        _pools.Enqueue(text);
    }
}
