namespace Tarnwel;

// The first player can leave the titan on foot and climb back in. The scenes are those of a change between machines, cut where he
// would run: the frames bTitan, in which he reaches the titan, and lRun, in which he would run from it.
public sealed partial class TitanSwap
{
    /// <summary>Whether a scene has a pilot on foot: he climbs out, or in.</summary>
    public enum OnFoot { No, Out, In }

    /// <summary>How many times faster the titan kneels for a pilot who already stands at its ladder.</summary>
    const float ASTRO_PREROLL = 3;

    OnFoot astroPart;

    public OnFoot AstroPart => astroPart;

    /// <summary>Whether the last pilot to climb out has reached the ground. He is steered while the titan still rises.</summary>
    public bool AstroReleased { get; private set; }

    /// <summary>Whether the first player, on foot, can board the titan now. It doesn't matter who sat in it last.</summary>
    public bool AstroCanBoard =>
        Astronaut.Active && Walker != null && InHero && rig.Lives() && rig.Shown && !rig.Folded && !TitanBlast.Holds(rig) &&
        World.InWorld(0) && BoardZone.Touch(Zone, Astronaut.I.BoardRect);

    /// <summary>Whether the walker that is bound to this titan is the first player's.</summary>
    bool IsFirst => Walker != null && World.I.Lives() && Walker == World.I.hero;

    /// <summary>Whether this titan is bound to the first player, and he is on foot now, whatever he does there.</summary>
    bool AstroOut => Astronaut.Active && IsFirst;

    /// <summary>The titan that the pilot on foot can board now, or null.</summary>
    public static TitanSwap AstroNear()
    {
        live.RemoveAll(static swap => !swap.rig.Lives());
        return live.Find(static swap => swap.AstroCanBoard);
    }

    /// <summary>Lets the first player's pilot climb out of the titan, to go on foot. Returns false if he can't now.</summary>
    public bool BeginAstroOut()
    {
        if (!IsFirst || !InTitan || rig.Salvoing || !Walker.IsWhole) return false;
        ParkedWalker.Show(World.I, Walker.X, Walker.Facing);
        (autoOn, heroBoard.Enabled, astroPart, AstroReleased) = (false, false, OnFoot.Out, false);
        Astronaut.I.Enter();
        ChooseSide();
        Dress();
        Astronaut.I.Place(TitanX, side);
        BeginPlay(leave: true);
        Log.Info("Космонавт: вылезает из Титана");
        return true;
    }

    /// <summary>Sends the first player's pilot on foot to the titan's ladder, where he will climb in.</summary>
    public void BeginAstroIn()
    {
        SetWalker(World.I.hero);
        BeginChange(Phase.AstroWalk, Astronaut.I.X);
        Astronaut.I.WalkTo(LadderX, -side);
    }

    /// <summary>World x at which a pilot on foot stands to climb into the titan.</summary>
    float LadderX => PilotX(BoardingData.Board, bTitan);

    /// <summary>
    /// Waits until the pilot on foot has reached the titan's ladder. Like all steps of Tick it returns where the view should
    /// look, which only a test stand uses.
    /// </summary>
    float AstroWalk()
    {
        // A boss's blow may push the titan while he walks.
        if (!Astronaut.I.Arrived || Math.Abs(Astronaut.I.X - LadderX) > 1) Astronaut.I.WalkTo(LadderX, -side);
        else
        {
            Astronaut.I.StopWalk();
            Astronaut.I.Hold();
            astroPart = OnFoot.In;
            BeginPlay(leave: false);
        }
        return Walker.X;
    }

    /// <summary>Plays a frame of the scene; returns true when it is over.</summary>
    bool AstroTick()
    {
        int frame = Math.Min(Maths.RoundInt(g), Last);
        float x = PilotX(Table, frame);
        ShowTitan(frame);
        if (astroPart == OnFoot.In)
        {
            // Before the frame bTitan the titan only kneels down, and the pilot stands at its ladder.
            if (frame < bTitan)
            {
                Astronaut.I.Place(LadderX, -side);
                return false;
            }
            Astronaut.I.Hide();
            ShowAstro(frame, x);
        }
        else if (frame < lRun)
        {
            ShowAstro(frame, x);
            if (astro.Enabled) Astronaut.I.Place(x, side);
        }
        else if (!AstroReleased)
        {
            (AstroReleased, astro.Enabled) = (true, false);
            AstroEscape.FromTitan(World.I, Astronaut.I.X, side);
        }
        return g >= Last;
    }

    /// <summary>Seats the pilot in the titan once the scene in which he climbs in is over.</summary>
    void SeatAstro()
    {
        var parked = ParkedWalker.I;
        bool indoors = parked is { InHangar: true };
        Astronaut.I.Board(parked?.X ?? Walker.X, parked?.Face ?? -1);
        if (indoors) Walker.LeaveHangar(World.I.Hq);
        SitInTitan();
        if (AstroEscape.I is { } escape) escape.EnteredTitan();
        else ParkedWalker.Hide();
        Log.Info("Космонавт: сел в Титана");
    }

    /// <summary>Puts the pilot on the ground when a scene is cut short.</summary>
    void DropAstro()
    {
        if (astroPart == OnFoot.Out && AstroReleased) return;
        Astronaut.I.StopWalk();
        AstroEscape.FromTitan(World.I, Astronaut.I.X, Astronaut.I.Facing);
    }
}
