namespace Tarnwel;

/// <summary>
/// Shows how well legs keep step with the ground. Everything walks twice: on the left its animation runs by time, as it once did,
/// and on the right by the ground that has gone by, as it does now.
/// </summary>
public sealed partial class GaitStand : Component
{
    const int ORDER = 18;

    /// <summary>Name of the stand's hold on the world's time, the players' commands and the hotkeys.</summary>
    const string HOLD = "gait";

    /// <summary>Seconds that a single step of the stopped stand takes.</summary>
    const float FRAME = 1f / 60;

    static readonly float[] ZOOMS = [2, 4, 6];

    /// <summary>zoom: screen pixels for each pixel of a drawing. speed: pixels per second of the ground.</summary>
    float zoom = ZOOMS[0], speed;
    bool paused, stepOnce;

    public bool IsOpen { get; private set; }

    /// <summary>
    /// Logs how far the feet of each walk slide, and opens the stand. Without a window it ends the game instead and returns null.
    /// </summary>
    public static GaitStand Raise(SceneObject parent)
    {
        Report();
        if (App.NoGraphics)
        {
            App.Quit();
            return null;
        }
        var stand = Canvas.Make(nameof(GaitStand), ORDER, parent).Object.Add<GaitStand>();
        stand.speed = WalkerKind.Legs.Move.Cruise;
        stand.BuildUi();
        stand.BuildStage();
        stand.Show(true);
        return stand;
    }

    public void Close() => Show(false);

    void Show(bool open)
    {
        if (open == IsOpen) return;
        IsOpen = root.Active = stage.Active = open;
        if (!open)
        {
            Halt.Release(HOLD);
            return;
        }
        Halt.Hold(HOLD, Halt.What.Screen);
        Refresh();
    }

    protected override void OnFrame()
    {
        if (!IsOpen) return;
        float dt = !paused ? Time.RealDelta : stepOnce ? FRAME : 0;
        stepOnce = false;
        foreach (var cell in cells) cell.Tick(zoom, speed, dt);
    }

    protected override void OnGone()
    {
        foreach (var cell in cells) cell.DropFilm();
        stage.Discard();
    }
}
