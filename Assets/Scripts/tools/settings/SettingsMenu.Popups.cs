namespace Tarnwel;

/// <summary>Questions, notes and tips over the window.</summary>
public sealed partial class SettingsMenu
{
    public enum Tone { Info, Good, Warn, Danger }

    /// <summary>Where tools hang popups of their own.</summary>
    [Unbuilt] public UiObject Overlay => null;

    /// <summary>A tip beside the pointer; an empty text hides it.</summary>
    [Unbuilt] public void Hint(string text) { }

    /// <summary>A note that goes away by itself.</summary>
    [Unbuilt] public void Notify(string text, Tone tone) { }

    [Unbuilt]
    public void Ask(string title, string text, string okWord, string okIcon, Tone tone, Action onOk, Action onCancel = null) { }

    /// <summary>What lies between the window and the game.</summary>
    public static Color VeilTint =>
        ColorField.ToColor(GameConfig.I.game.veilColor) with { A = Maths.Clamp01(GameConfig.I.game.veilOpacity) };
}
