namespace Tarnwel;

// A preview for the settings window.
public sealed partial class LoadScreen
{
    /// <summary>
    /// trial: the robot rides again and again until a click. trialOnly: this screen was made for the preview, and is destroyed
    /// after it.
    /// </summary>
    bool trial, trialOnly;

    [Party] static LoadScreen tried;

    /// <summary>Shows the screen until a click.</summary>
    public static void Try()
    {
        tried = new UiObject("LoadScreenTry").Add<LoadScreen>();
        tried.Init();
        tried.trial = tried.trialOnly = true;
        tried.veil.Object.Add<TryClose>();
        tried.Show(saving: true, then: null);
    }

    /// <summary>Ends the preview; returns false if there is none.</summary>
    public static bool EndTry()
    {
        if (!tried.Lives() || !tried.trial) return false;
        // From Span on the veil lifts.
        (tried.trial, tried.t) = (false, Math.Max(tried.t, Span));
        return true;
    }

    public sealed class TryClose : Component, IClick
    {
        public void OnClick(PointerEvent e) => EndTry();
    }
}
