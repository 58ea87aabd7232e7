namespace Tarnwel;

/// <summary>Choosing one of a few words.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>The shade of the list or picker that is open; there is one at most.</summary>
    UiObject optShade;

    /// <summary>Lights up the button of the chosen option.</summary>
    [Unbuilt] static void MarkSegments(List<Button> segments, float value) { }

    /// <summary>Drops down a list of options under a thing.</summary>
    [Unbuilt] void OptionList(UiObject under, string[] options, int current, Action<int> pick) { }

    /// <summary>Closes whatever list or picker is open.</summary>
    [Unbuilt] void CloseOptionList() { }
}
