namespace Tarnwel;

// Runs the developers' tools. They come late in a frame, so that they show what is there now.
public partial class World
{
    /// <summary>Shows distances along the ground.</summary>
    public Ruler ruler;

    /// <summary>Measures between two points. It has nothing to do with tapes of input.</summary>
    public Tape tape;

    /// <summary>Drags things about with the mouse and tells their new coordinates.</summary>
    public Mover mover;

    /// <summary>Index of the view in which the left button went down last.</summary>
    int clickedView;

    /// <summary>Makes the tools that live in the world.</summary>
    public void BuildRulers()
    {
        (ruler = Under<Ruler>(Object)).Init();
        (tape = Under<Tape>(Object)).Init();
        (mover = Under<Mover>(Object)).Init();
        DragGauge.Create(Object);
    }

    /// <summary>Runs all tools for a frame, not only the ruler.</summary>
    void DrawRuler()
    {
        var eye = cam;
        if (GameInput.DebugMouse is { Left.Down: true } mouse) clickedView = ViewAt(mouse.Position.X, mouse.Position.Y);
        tape?.Tick(ViewCamera(clickedView));
        mover?.Tick(ViewCamera(clickedView));
        Killer.Tick(this);
        Inspector.Tick(eye, this);
        RaidRange.I?.Tick(eye);
        BackdropForge.I?.Tick(eye);
        HpView.Tick(Enemies, Walls, Orbs, Robots);
        SecretStops.Tick(this);
        BackgroundSounds.Tool(this);
        // The planner's screen has a ruler of its own, and would photograph this one.
        if (Cheats.Ruler && !LayoutScreen.Holds && eye.Lives()) ruler?.Draw(eye, camX, eye.HalfWidth);
    }

    /// <summary>Gives a thing at once, and for free, all the energy that it wants. Returns false if it took none.</summary>
    public static bool FastPay(Entity target)
    {
        const int MOST_GRAMS = 1000;
        bool paid = false;
        for (int i = 0; i < MOST_GRAMS && target.Lives() && target.CanAccept() && target.Charge(1) > 0; i++) paid = true;
        return paid;
    }
}
