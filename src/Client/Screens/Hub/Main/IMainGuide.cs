using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The tutorial, as the main screen knows it: any component on the stage that is one.</summary>
public interface IMainGuide
{
    /// <summary>Pop-ups wait meanwhile.</summary>
    bool IsGuiding { get; }

    /// <summary>At each step in which the main screen has nothing else to show.</summary>
    void PopFuncGuide();

    /// <summary>Another page has taken its place, and is about to fill itself.</summary>
    void GetPageGuide();

    /// <summary>That page has slid in.</summary>
    void CheckPageGuide();

    /// <summary>A function has been announced.</summary>
    void TriggerBuyFunc(Function function);
}
