using Gloamfield.Client.Util;
using static Gloamfield.Client.Util.Const.Path;
using Parameter = Gloamfield.Client.Util.Utils.UIParameter;

namespace Gloamfield.Client.Tests.Ui;

/// <summary>The screens that all others use.</summary>
internal sealed class SharedScreenSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> All =>
    [
        new(PrefabUI.UIMessageBox, () => new Parameter.UIMessageBox { content = Utils.StringKey.GiveupFight, language = true }),
        new(PrefabUI.UIMessageBox, () => new Parameter.UIMessageBox { title = "Tips_Title", content = Utils.StringKey.Tips_UpdateInfo, language = true, onlyOK = true }, "notice"),
        new(PrefabUI.UIMessageBox, () => new Parameter.UIMessageBox { title = "Tips_Title", content = "Tips_MCard_recommand", language = true, isAds = true }, "film"),
    ];
}
