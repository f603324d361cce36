using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Ui;

/// <summary>A hero or a pet who stands before the player and breathes.</summary>
public sealed class Figure : UiPart
{
    private const float BreathSeconds = 2.4f;
    private const float Breath = 0.018f;

    /// <summary>Has its origin at the feet.</summary>
    public SceneObject stand = null!;

    public Image pet = null!;

    private string _model = "";
    private Grip _grip;
    private (string Model, Grip Grip) _shown = ("", default);

    /// <summary>The hero's puppet, once it is seen: for whoever wants it to walk or strike.</summary>
    public HeroAnimation? Hero { get; private set; }

    /// <summary>What a hero does instead of standing there: he celebrates, or he lies on the ground.</summary>
    public HeroAction Pose { get; set; }

    /// <summary>The sharp picture of a pet or a skin; the one that its row names is made for the arena.</summary>
    public static string LargePet(string icon) => icon.Replace("pets/", "pets/large/");

    /// <summary>The picture of a boss or an elite that is still clear when it is small.</summary>
    public static string SmallBoss(string icon) => $"small/{icon}";

    /// <param name="model">The hero's, as his row names it.</param>
    public void ShowHero(string model, DREquipment? weapon = null) => ShowHero(model, Grip.Of(weapon));

    public void ShowHero(string model, Grip grip)
    {
        (_model, _grip, pet.Picture) = (model, grip, null);
        if (IsWorking)
            Dress();
    }

    /// <summary>The hero whom the player has chosen, with the weapon that he wears.</summary>
    public void ShowOwnHero() =>
        ShowHero(ClientEntry.Global.GetBattleRole().Model, ClientEntry.Global.GetWearPartEquipData(TableDefine.EquipPart.Weapon)?.Table);

    /// <param name="icon">The pet's or its skin's, as their rows name it.</param>
    public void ShowPet(string icon)
    {
        ShowHero("");
        pet.Picture = Stage.Pictures.Find(LargePet(icon));
    }

    /// <summary>Is glad about something new.</summary>
    public void Cheer()
    {
        Hero?.PlayUIOnce(HeroAction.Show);
        Stage.Tweens.Kill(this, complete: true);
        Stage.Tweens.PunchScale(stand.Transform, new Vector2(-0.08f, 0.12f), 0.4f).InRealTime().OwnedBy(this);
    }

    protected override void OnUpdated(float seconds)
    {
        Dress(); // what it was given while hidden
        var breath = Breath * (float)Math.Sin(Stage.Clock.RealTime * Math.Tau / BreathSeconds);
        pet.Transform.LocalScale = new Vector2(1 - breath, 1 + breath);
    }

    private void Dress()
    {
        if (_shown == (_model, _grip))
            return;
        if (_shown.Model != _model)
        {
            Hero?.Object.DestroyNow();
            Hero = _model == "" ? null : Utils.Actor.LoadUISkeletal(_model, stand).Get<HeroAnimation>();
        }

        Hero?.InitAnimation(_grip.Moves, _grip.Hand, _grip.Skin);
        if (Pose == HeroAction.Dead)
            Hero?.PlayUIAndStay(Pose);
        else if (Pose != HeroAction.Idle)
            Hero?.PlayUILoop(Pose);
        _shown = (_model, _grip);
    }
}
