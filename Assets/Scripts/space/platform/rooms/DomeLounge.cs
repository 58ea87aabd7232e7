namespace Tarnwel;

/// <summary>
/// A room of the orbital platform: the garden under its dome, or the cryo room. While somebody is in it, its inside shows and
/// all else grows dark. The visitors are moved by <see cref="PlatformVisit"/>.
/// </summary>
public sealed partial class DomeLounge
{
    /// <summary>Seconds for the door to open and for the inside to show.</summary>
    const float DOOR_TIME = 0.6f, ENTER_TIME = 0.5f;

    /// <summary>Pixels from the door within which it opens.</summary>
    const float DOOR_REACH = 16;

    /// <summary>Frames per second while a new suit is printed.</summary>
    const float PRINT_FPS = 12;

    /// <summary>How far the inside must show for the room to be heard.</summary>
    const float HEARD = 0.01f;

    /// <summary>Pixels from a pod's foot up to its sleeper's feet.</summary>
    const float POD_STEP = 5;

    /// <summary>Whether somebody is inside or on his way in; false as soon as the last visitor is on his way out.</summary>
    public bool Inside;

    /// <summary>True while somebody passes the door, which then stays open.</summary>
    public bool Hold;

    /// <summary>Whether a visitor wants the door to open.</summary>
    public bool DoorWanted;

    /// <summary>The visitor who dresses at the locker.</summary>
    public PlatformVisit LockerBy;

    readonly Spec spec;

    /// <summary>World x and y from which the places in "spec" count: the platform's left end and its deck.</summary>
    readonly float left, deckY;
    readonly MotionSound doorSound = new();

    /// <summary>How far the door is open, and how far the inside has come into view, 0 to 1.</summary>
    float doorK, enterK;

    /// <summary>The tick in which the room was last moved on.</summary>
    int tickFrame = -1;

    /// <summary>Seconds into the printing of a new suit; negative without.</summary>
    float printT = -1;

    /// <summary>Number of pods whose sleepers have woken.</summary>
    int podsUsed;

    /// <summary>How far each pod has opened, 0 to 1; 2 once its sleeper has left it.</summary>
    readonly float[] podK;

    /// <summary>For each pod the tick in which podK was last set.</summary>
    readonly int[] podStamp;

    /// <param name="order">Sorting order of the hull.</param>
    /// <param name="top">Sorting order of the darkness over the world; the inside is drawn above it.</param>
    public DomeLounge(SceneObject parent, OrbitalPlatform platform, Spec spec, int order, int top)
    {
        (this.spec, left, deckY) = (spec, platform.PadX - OrbitalPlatform.PAD_X, platform.DeckY);
        insideOrder = top + 2;
        podK = new float[spec.Pods?.Length ?? 0];
        podStamp = [.. podK.Select(_ => int.MinValue)];
        MakeParts(parent, platform, order + 1, top);
        Draw();
    }

    public float DoorX => left + spec.DoorX;
    public float Floor => deckY + spec.Floor;

    /// <summary>World x of the left end of the floor on which visitors walk.</summary>
    public float WalkX0 => left + spec.WalkX0;

    /// <summary>World x of the right end of that floor.</summary>
    public float WalkX1 => left + spec.WalkX1;
    public float MidX => (WalkX0 + WalkX1) / 2;
    public bool HasBench => !float.IsNaN(spec.BenchX);
    public float BenchX => left + spec.BenchX;

    /// <summary>World height of the cryo pods' foot.</summary>
    public float PodBottom => deckY + spec.PodY;

    /// <summary>World height of the sleepers' feet in the cryo pods.</summary>
    public float PodFloor => PodBottom + POD_STEP;
    public float LockerX => left + spec.Locker;

    /// <summary>Whether a finished suit is in the locker.</summary>
    public bool SuitReady { get; private set; } = true;

    /// <summary>How far the inside has come into view, 0 to 1.</summary>
    public float Shown => enterK;

    /// <summary>Seconds that a pod takes to wake its sleeper.</summary>
    public float WakeTime => Math.Max(wakeF.Length - 1, 0) / CryoWake.FPS;

    /// <summary>Seconds that the locker takes to print a suit.</summary>
    public float PrintTime => Math.Max(printF.Length - 1, 0) / PRINT_FPS;

    public float PodX(int i) => left + spec.Pods[i];
    public bool AtDoor(float x) => Math.Abs(x - DoorX) <= DOOR_REACH;

    /// <summary>
    /// Sets how many pods are used up, and how far a waking one has opened. Must be called in every tick of a waking.
    /// </summary>
    /// <param name="k">0 while the sleeper sleeps, up to 1 while the pod opens, 2 once he has left it.</param>
    public void SetPods(int used, int waking, float k)
    {
        podsUsed = used;
        if (waking >= 0 && waking < podK.Length) (podK[waking], podStamp[waking]) = (k, Dice.Tick);
    }

    public void TakeSuit()
    {
        if (SuitReady) (SuitReady, printT) = (false, -1);
    }

    public void PrintSuit()
    {
        if (SuitReady || printT >= 0) return;
        if (PrintTime > 0) printT = 0;
        else SuitReady = true;
    }

    /// <summary>Moves door, inside and sounds on. Every visitor calls it; only the first call of a tick counts.</summary>
    public void Tick(float dt, Vector2 visitor)
    {
        if (tickFrame == Dice.Tick) return;
        tickFrame = Dice.Tick;
        doorK = Maths.Toward(doorK, Hold || DoorWanted || AtDoor(visitor.X) ? 1 : 0, dt / DOOR_TIME);
        enterK = Maths.Toward(enterK, Inside ? 1 : 0, dt / ENTER_TIME);
        Print(dt);
        doorSound.Watch(doorK, DoorX, "dome_door_open", "dome_door_close", y: Floor);
        // The visitor may be outside while his partner is in here.
        if (enterK > HEARD && !string.IsNullOrEmpty(spec.Ambience))
            Sfx.Hold(door, spec.Ambience, Math.Clamp(visitor.X, WalkX0, WalkX1), enterK, y: Floor);
        // The darkness goes along with the visitor, and so fills his view everywhere.
        dark.Object.Position = visitor;
        Draw();
        if (!spec.HasGarden || enterK <= HEARD) return;
        using var view = new World.ViewScope(World.ViewOnly(ScopeLayer));
        AnimateGarden(dt, Ease.Smooth(enterK));
    }

    void Print(float dt)
    {
        if (printT >= 0)
        {
            Sfx.Hold(lockerSuit, "coop_suit_print", left + spec.LockerSuit.X, y: deckY + spec.LockerSuit.Y);
            printT += dt;
        }

        // Unseen, the locker is always stocked.
        if (printT >= PrintTime || Ease.Smooth(enterK) <= UNSEEN) (SuitReady, printT) = (true, -1);
    }
}
