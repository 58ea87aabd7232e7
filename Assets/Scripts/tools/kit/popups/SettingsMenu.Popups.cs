namespace Tarnwel;

// Questions, notes and tips over the window. At most one question or panel is up, and at most one note above it; a veil
// lies behind them.
public sealed partial class SettingsMenu
{
    const int POP_ORDER = 40;
    const string ICON_CANCEL = "\uE1B2";

    UiObject popLayer;
    Image veil;

    /// <summary>How far the veil has appeared, 0 to 1.</summary>
    float veilT;

    public enum Tone { Info, Good, Warn, Danger }

    /// <summary>Parent for popups that tools make themselves.</summary>
    public UiObject Overlay => root;

    /// <summary>Layer for popups, above everything that the window shows. It works even while the window is closed.</summary>
    UiObject PopLayer => popLayer.Alive() ?? MakePopLayer();

    /// <summary>Colour of the veil behind a popup.</summary>
    public static Color VeilTint =>
        ColorField.ToColor(GameConfig.I.game.veilColor) with { A = Maths.Clamp01(GameConfig.I.game.veilOpacity) };

    static Color ToneColor(Tone t) => t switch
    {
        Tone.Good => ACCENT,
        Tone.Warn => AMBER,
        Tone.Danger => DANGER,
        _ => MUTED,
    };

    static string ToneIcon(Tone t) => t switch
    {
        Tone.Good => "\uE07C",
        Tone.Warn => "\uE077",
        Tone.Danger => "\uE193",
        _ => "\uE0F9",
    };

    /// <summary>Shows a hint beside the pointer; an empty text hides it.</summary>
    public void Hint(string text)
    {
        if (!cursorTip.Lives()) return;
        var plate = cursorTip.Object.Parent;
        if (!string.IsNullOrEmpty(text))
        {
            cursorTip.Text = text;
            plate.Index = int.MaxValue;
        }
        plate.Active = !string.IsNullOrEmpty(text);
    }

    /// <summary>Closes the topmost popup; returns false if there is none.</summary>
    bool DismissPopup()
    {
        if (LoadScreen.EndTry()) return true;
        // A list that a click beside it has closed in this frame is still there, but hidden.
        if (optShade.Lives() && optShade.Active) CloseOptionList();
        else if (ToastUp) DismissToast();
        else if (Asking) CancelAsk();
        else return false;
        return true;
    }

    /// <summary>Closes the topmost menu, palette or panel that stands over the page; returns false if there is none.</summary>
    bool DismissPanel()
    {
        var shade = root.Children.LastOrDefault(static part => part.Active && part.Get<ShadeClose>() != null);
        if (headMenu is { Active: true }) CloseHeadMenu();
        else if (shade != null) shade.Get<ShadeClose>().Close();
        else if (root.GetAll<ClickAway>() is [.., var popup]) popup.Close();
        else return false;
        return true;
    }

    UiObject MakePopLayer()
    {
        var canvas = Canvas.Make("popups", POP_ORDER, Object);
        canvas.OwnOrder = true;
        popLayer = (UiObject)canvas.Object;
        popLayer.Stretch();
        var plate = Panel(popLayer, "veil", CLEAR);
        plate.Stretch();
        veil = plate.Get<Image>();
        Clickable(plate, VeilClicked);
        return popLayer;
    }

    void VeilClicked()
    {
        if (ToastUp) DismissToast();
        else CancelAsk();
    }

    static void Clickable(UiObject plate, Action click)
    {
        var button = plate.Add<Button>();
        button.Tinted = false;
        button.Clicked += click;
    }

    /// <summary>Moves the popups, in every frame, whether the window is open or not.</summary>
    void PopupTick(float dt)
    {
        if (askPlate.Lives()) AskTick(dt);
        // The load screen covers notes too, so a note waits until it is gone.
        if (toastPlate.Lives() && World.I.Alive() is not { Veiled: true }) ToastTick(dt);
        if (veil.Lives()) VeilTick(dt);
    }

    void VeilTick(float dt)
    {
        bool up = Asking || ToastUp;
        veil.CatchesPointer = up;
        float seconds = up ? ASK_IN : toastPlate.Lives() ? toastOutDur : ASK_OUT;
        veilT = Maths.Toward(veilT, up ? 1 : 0, dt / seconds);
        Color tint = VeilTint;
        veil.Color = tint with { A = tint.A * Ease.Smooth(veilT) };
    }

    /// <summary>Rounds a size up to even numbers: a centred plate of odd size would blur its texts.</summary>
    static Vector2 Even(float width, float height) => new(2 * MathF.Ceiling(width / 2), 2 * MathF.Ceiling(height / 2));
}
