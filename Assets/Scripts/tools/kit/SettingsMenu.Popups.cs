namespace Tarnwel;

/// <summary>Questions, notes and tips over the window.</summary>
public sealed partial class SettingsMenu
{
    public enum Tone { Info, Good, Warn, Danger }

    /// <summary>Where tools hang popups of their own.</summary>
    public UiObject Overlay => root;

    /// <summary>A question is up.</summary>
    [Unbuilt] bool Asking => false;

    /// <summary>The layer of the notes and questions.</summary>
    [Unbuilt] UiObject PopLayer => null;

    /// <summary>A tip beside the pointer; an empty text hides it.</summary>
    [Unbuilt] public void Hint(string text) { }

    /// <summary>Makes the tip that <see cref="Hint"/> shows.</summary>
    [Unbuilt] Label MakeTip(UiObject parent, float width) => null;

    /// <summary>A note that goes away by itself.</summary>
    [Unbuilt] public void Notify(string text, Tone tone) { }

    [Unbuilt]
    public void Ask(string title, string text, string okWord, string okIcon, Tone tone, Action onOk, Action onCancel = null) { }

    /// <summary>A question whose body the caller builds, given its rectangle and width.</summary>
    [Unbuilt]
    public void AskWith(string title, float bodyH, Action<UiObject, float> body, string okWord, string okIcon,
        Action onOk, Action onCancel = null, float width = 0) { }

    /// <summary>A panel to look at.</summary>
    [Unbuilt] public void Peek(string title, float bodyH, Action<UiObject, float> body, float width = 0, bool shutButton = true) { }

    /// <summary>Closes the topmost popup; true when there was one.</summary>
    [Unbuilt] bool DismissPopup() => false;

    /// <summary>Moves the popups, in every frame.</summary>
    [Unbuilt] void PopupTick(float dt) { }

    /// <summary>What lies between the window and the game.</summary>
    public static Color VeilTint =>
        ColorField.ToColor(GameConfig.I.game.veilColor) with { A = Maths.Clamp01(GameConfig.I.game.veilOpacity) };
}
