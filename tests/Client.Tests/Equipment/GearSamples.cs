/*
 * Lists the states in which the gear, merging and charm screens are shown as samples. Each sample
 * names a screen and a function that makes its parameter, with a name where one screen has
 * several. Those made by Dressed rely on Dress, which fills the player's slots and bag beforehand;
 * their functions then look up worn or owned pieces through Global. The samples of merging go
 * through Picking, which picks stock on the open screen by its table id.
 */
using Gloamfield.Client.Screens.Growth;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Ui;
using static Gloamfield.Client.Util.Const.Path;
using UIParameter = Gloamfield.Client.Util.Utils.UIParameter;

namespace Gloamfield.Client.Tests.Equipment;

internal sealed class GearSamples : IScreenSamples
{
    /// <summary>
    /// An id sought or picked in a dressed sample must be among what Dress gives, or the lookup
    /// fails or nothing is picked. For example, "swap" needs the 310311 in the bag.
    /// </summary>
    public IEnumerable<ScreenSample> All =>
    [
        new(PrefabUI.UIEquipInfor, () => new UIParameter.UIEquipInfor { model = new EquipModel(Gear(350311)) }, "look"),
        new(PrefabUI.UIEquipInfor, () => new UIParameter.UIEquipInfor
        {
            model = new EquipModel(Gear(340103)), Type = EquipOnClickType.ShowMoney, Count = 240, currencyType = (int)ItemType.Diamond,
        }, "price"),
        new(PrefabUI.UIEquipInfor, () => new UIParameter.UIEquipInfor
        {
            Type = EquipOnClickType.ShowEquipList, EquipList = [.. Enumerable.Range(1, 6).Select(part => Gear(300404 + part * 10000))],
        }, "list"),
        Dressed(PrefabUI.UIEquipInfor, () => UIParameter.UIEquipInfor.Owned(Global.GetWearPartEquipData(EquipPart.Weapon)!), "worn"),
        Dressed(PrefabUI.UIEquipInfor, () => UIParameter.UIEquipInfor.Owned(Global.GetWearPartEquipData(EquipPart.Weapon)!), "rich") with
        {
            Prepare = static game =>
            {
                // Setting Prepare replaces the one from Dressed, so the player must be dressed
                // here too before he gets his riches.
                Dress(game);
                game.Give(ItemIds.Gold, 200_000);
                game.Give(213001, 300);
            },
        },
        Dressed(
            PrefabUI.UIEquipInfor,
            () => UIParameter.UIEquipInfor.Owned(Global.EquipList.First(static piece => piece.Table.Id == 310311)), "swap"),
        new(PrefabUI.UIItemBoxOptional, () => new UIParameter.UIItemBoxOptional { table = Utils.Table.Load<DRItem>(228002)! }),
        Dressed(PrefabUI.UIMain, () => null, "gear") with { Page = UIMain.PageType.Equip },
        new(PrefabUI.UIMain, () => null, "gear-first") { Passed = 1, Page = UIMain.PageType.Equip },
        Dressed(PrefabUI.UIEquipInfor, () =>
        {
            // What Soon returns is dropped here, because the card needs its own parameter. In
            // Picking the same call gives the parameter itself.
            ScreenSample.Soon<UIEquipInfor>(card => card.OpenDemotion());
            return UIParameter.UIEquipInfor.Owned(Global.GetWearPartEquipData(EquipPart.Weapon)!);
        }, "reset"),
        Dressed(PrefabUI.UISynthesis, () => null),
        Dressed(PrefabUI.UISynthesis, () => Picking(330303, count: 3), "ready"),
        Dressed(PrefabUI.UISynthesis, () => Picking(320204, count: 1), "any"),
        Dressed(PrefabUI.UISynthesis, () => Picking(360101, count: 1), "white"),
        new(PrefabUI.UIPatrol, () => null, "armed", After: 2.9f) { Passed = 8, Prepare = static game => game.Wear(310301) },
        Dressed(PrefabUI.UIAccessorySys, () => Picking(420103, count: 1)),
        new(PrefabUI.UISynthesisInfor, () => Merged(340103), After: 2),
        new(PrefabUI.UISynthesisInfor, () => Merged(310101), "coming", After: 0.7f),
        new(PrefabUI.UIAutoSyn, () => new UIParameter.UIAutoSyn { EquipList = [310102, 310102, 320204, 340303, 350102, 360202] }, After: 3),
        new(PrefabUI.UIAutoSyn, () => new UIParameter.UIAutoSyn { AccessorieList = [410102] }, "coming", After: 0.6f),
        Dressed(PrefabUI.UIMountings, () => null),
        Dressed(PrefabUI.UIMyAccessory, () => null),
        Dressed(PrefabUI.UIAccessoryInfor, () => new UIParameter.UIAccessoryInfor { model = Global.GetWearAccessory(5)! }),
        Dressed(PrefabUI.UIAcceReplace, () => new UIParameter.UIAcceReplace { Index = 1 }),
    ];

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>Gives a player gear and charms of all colours, worn and in his bag.</summary>
    public static void Dress(TestGame game)
    {
        // The second digit of an id is its part, so these six fill the parts 1 to 6, one piece
        // each.
        foreach (var id in (int[])[310109, 320104, 330103, 340407, 350202, 360111])
            game.Wear(id);
        // Slot 3 gets no charm, so the charm screen also shows an empty place. The sample of
        // UIAccessoryInfor needs the one in slot 5.
        foreach (var (id, slot) in ((int, int)[])[(410107, 1), (430202, 2), (450311, 4), (460204, 5)])
            game.Wear(id, slot);
        (int Id, int Count)[] bag =
        [
            (310311, 1), (320204, 3), (330303, 3), (310404, 1), (340202, 1), (360101, 3), (360301, 4), (350305, 1), (228001, 1),
            (212024, 2), (420103, 3), (410205, 1), (480201, 2), (470101, 3), (213001, 40), (213005, 12), (ItemIds.Gold, 20_000),
        ];
        foreach (var (id, count) in bag)
            game.Give(id, count);
        // Comes after the bag, because the levels of the weapon are paid with the drawings and
        // gold from it.
        game.Wait(game.Global.RpcUpLevelEquip(game.Global.GetWearPartEquipData(EquipPart.Weapon)!.uid, auto: true));
        game.ClosePopUps();
    }

    private static ScreenSample Dressed(string screen, Func<object?> parameter, string name = "", float after = 1.5f) =>
        new(screen, parameter, name, after) { Passed = 8, Prepare = Dress };

    private static object? Picking(int id, int count) => ScreenSample.Soon<MergeScreen>(screen => Pick(screen, id, count));

    private static void Pick(MergeScreen screen, int id, int count)
    {
        // A row holds either a piece of gear or a charm, so whichever is there gives the id. If
        // fewer than count are listed, fewer are picked without an error.
        var listed = screen.List.Data.Cast<SynthesisModel>().Select(row => row.Stuff);
        // ToList ends the search before the first Toggle, so a change that it makes to the list
        // cannot disturb the loop.
        foreach (var stuff in listed.Where(stuff => (stuff.equip?.Table.Id ?? stuff.accessory?.Table.Id) == id).Take(count).ToList())
            screen.Toggle(stuff, default);
    }

    /// <summary>
    /// Repeat puts the same SynModel in three times, not three copies. That is enough for a screen
    /// that only shows them, but a change to one would show in all.
    /// </summary>
    private static UIParameter.UISynthesisInfor Merged(int id) =>
        new() { Merged = [.. Enumerable.Repeat(new SynModel(new EquipModel(Gear(id))), 3)] };

    /// <summary>
    /// Reads the table row alone: the player need not own the piece, so samples without Dress can
    /// use it.
    /// </summary>
    private static DREquipment Gear(int id) => Utils.Table.Load<DREquipment>(id)!;
}
