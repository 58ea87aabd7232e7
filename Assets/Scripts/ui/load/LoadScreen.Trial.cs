namespace Tarnwel;

// A preview for the settings window.
public sealed partial class LoadScreen
{
    /// <summary>
    /// trial: the robot rides again and again until a click. trialOnly: this screen was made for the preview, and is destroyed
    /// after it.
    /// </summary>
    bool trial, trialOnly;

    /// <summary>Shows the screen until a click.</summary>
    public static void Try()
    {
        var screen = new UiObject("LoadScreenTry").Add<LoadScreen>();
        screen.Init();
        screen.trial = screen.trialOnly = true;
        screen.veil.Object.Add<TryClose>().Owner = screen;
        screen.Show(saving: true, then: null);
    }

    /// <summary>Ends the preview on a click.</summary>
    public sealed class TryClose : Component, IClick
    {
        public LoadScreen Owner;

        public void OnClick(PointerEvent e)
        {
            if (!Owner.trial) return;
            Owner.trial = false;
            Owner.t = Math.Max(Owner.t, Span);
        }
    }
}
