namespace Tarnwel;

// To look at while its settings are changed.
public sealed partial class LoadScreen
{
    /// <summary>The ride begins again and again; the object is there for this alone.</summary>
    bool trial, trialOnly;

    /// <summary>Shows it to look at, until a click.</summary>
    public static void Try()
    {
        var screen = new UiObject("LoadScreenTry").Add<LoadScreen>();
        screen.Init();
        screen.trial = screen.trialOnly = true;
        screen.veil.Object.Add<TryClose>().Owner = screen;
        screen.Show(true, null);
    }

    /// <summary>Ends the look on a click.</summary>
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
