namespace Tarnwel;

/// <summary>
/// Moves what is dragged with the mouse: things, the feet of their masts, and parts that they offer. It shows and logs
/// the new coordinates, and puts everything back when it is switched off.
/// </summary>
[NotSaved("отладка координат")]
public sealed partial class Mover : Component
{
    /// <summary>Pixels around the pointer in which a thing is gripped.</summary>
    const float PICK_R = 40;

    /// <summary>Seconds after the last turn of the wheel until the new place is logged.</summary>
    const float SAY_GAP = 0.5f;

    /// <summary>Pixels beside and above a mast at which it can still be gripped.</summary>
    const float MAST_SIDE = 3.5f, MAST_ABOVE = 3;

    /// <summary>Pixels: least height of a mast that can be gripped, and the length up to which a thing has no mast.</summary>
    const float LEAST_MAST = 1, NO_MAST = 0.01f;

    /// <summary>
    /// Place to which each dragged thing is put back: where it stood before the drag. A thing that has since moved on by itself
    /// and is dragged again gets a new one.
    /// </summary>
    readonly Dictionary<Entity, Vector2> home = [];

    /// <summary>Place at which each dragged thing was left. One that is elsewhere now has moved on by itself.</summary>
    readonly Dictionary<Entity, Vector2> leftAt = [];

    /// <summary>Things whose masts were moved, and parts that were moved.</summary>
    readonly List<Entity> masts = [];
    readonly List<Pin> pins = [];

    /// <summary>The thing that is being dragged, and the one that the plate tells about.</summary>
    Entity held, shown;

    /// <summary>Whether the mouse and the wheel move only the mast of the thing, not the thing itself.</summary>
    bool mast;

    /// <summary>The part that the plate tells about, and whether it is being dragged.</summary>
    Pin pin;
    bool pinHeld;

    /// <summary>Distance from the pointer to the dragged point.</summary>
    Vector2 grab;

    /// <summary>Place at which a dragged thing is held.</summary>
    Vector2 target;

    /// <summary>The thing that the wheel has nudged and whose new place isn't logged yet; null for none.</summary>
    Entity said;

    /// <summary>Seconds until the new place of what the wheel has nudged is logged; 0 or less if that is done.</summary>
    float saySoon;

    public void Init() => BuildPlate();

    public void Tick(Camera cam)
    {
        if (!Cheats.Move)
        {
            if (home.Count + masts.Count + pins.Count + offered.Count > 0 || plate.Active) PutBack();
            return;
        }
        if (GameInput.Feeding || !cam.Lives() || GameInput.DebugMouse is not { } mouse) return;
        var at = GameInput.MouseWorld(cam);
        if (mouse.Left.Down && !UiEvents.PointerOverUi && !Cheats.Inspect) Grip(at);
        if (held.Lives()) Drag(at, mouse.Left.Held);
        else held = null;
        if (pinHeld) DragPin(at, mouse.Left.Held);
        Nudge();
        if (!shown.Lives()) shown = null;
        if (pin != null) ShowPin(cam);
        else if (shown != null) ShowThing(cam);
        else plate.Active = false;
    }

    void Grip(Vector2 at)
    {
        (held, shown, mast) = (null, null, false);
        pin = PinAt(at);
        pinHeld = pin != null;
        if (pinHeld)
        {
            if (!pins.Contains(pin)) pins.Add(pin);
            grab = pin.At + pin.Nudge - at;
            return;
        }
        held = MastAt(at);
        mast = held != null;
        if (mast)
        {
            Remember(masts, held);
            grab = held.MastBase() - at;
        }
        else if (ThingAt(at) is { } thing)
        {
            held = thing;
            grab = thing.Pos - at;
            Put(thing, thing.Pos);
        }
        shown = held;
    }

    static void Remember(List<Entity> touched, Entity thing)
    {
        if (!touched.Contains(thing)) touched.Add(thing);
    }

    static Entity MastAt(Vector2 at)
    {
        Entity best = null;
        float least = MAST_SIDE;
        foreach (var thing in Scenes.All<Entity>())
        {
            if (thing is Protagonist || thing.AntennaLen() <= NO_MAST) continue;
            float height = thing.AntennaExtent();
            if (height < LEAST_MAST) continue;
            var foot = thing.MastBase();
            if (at.Y < foot.Y - 1 || at.Y > foot.Y + height + MAST_ABOVE || Math.Abs(at.X - foot.X) >= least) continue;
            (best, least) = (thing, Math.Abs(at.X - foot.X));
        }
        return best;
    }

    static Entity ThingAt(Vector2 at)
    {
        var pick = new PointPick(at, PICK_R);
        foreach (var thing in Scenes.All<Entity>()) pick.Consider(thing);
        return pick.Found;
    }

    void Drag(Vector2 at, bool down)
    {
        if (!down)
        {
            Report(held);
            held = null;
        }
        else if (mast) held.MastNudge = Maths.Round(at + grab - MastHome(held));
        else Put(held, Maths.Round(at) + grab);
    }

    void Put(Entity thing, Vector2 at)
    {
        home[thing] = HomeOf(thing);
        thing.Object.Position = leftAt[thing] = target = at;
    }

    void DragPin(Vector2 at, bool down)
    {
        if (down) pin.Nudge = Maths.Round(at + grab - pin.At);
        else
        {
            pinHeld = false;
            Report(pin);
        }
    }

    static Vector2 MastHome(Entity thing) => thing.MastBase() - thing.MastNudge;

    /// <summary>Moves what is shown by a pixel with each notch of the wheel: up or down, or sideways with Ctrl.</summary>
    void Nudge()
    {
        // The inspector's wheel moves the view.
        int turn = UiEvents.PointerOverUi || Cheats.Inspect ? 0 : Math.Sign(GameInput.Wheel());
        if (turn != 0 && (pin != null || shown.Lives()))
        {
            bool aside = Keyboard.Current is { Ctrl: true };
            NudgeBy(aside ? new(turn, 0) : new(0, turn));
            saySoon = SAY_GAP;
        }
        if (saySoon <= 0) return;
        saySoon -= Time.RealDelta;
        if (saySoon > 0) return;
        if (pin != null) Report(pin);
        else if (said.Lives()) Report(said);
        said = null;
    }

    void NudgeBy(Vector2 step)
    {
        if (pin != null)
        {
            pin.Nudge += step;
            grab += pinHeld ? step : default;
            return;
        }
        said = shown;
        if (mast)
        {
            Remember(masts, shown);
            shown.MastNudge += step;
        }
        else Put(shown, shown.Pos + step);
        if (held != null) grab += step;
    }

    /// <summary>Holds a dragged thing in its place after its own frame, which may have moved it.</summary>
    protected override void OnLate()
    {
        if (Cheats.Move && held.Lives() && !mast) held.Object.Position = target;
    }
}
