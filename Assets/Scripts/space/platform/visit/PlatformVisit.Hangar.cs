using static Tarnwel.GameInput;

namespace Tarnwel;

// Out of the rocket's hangar, along the gangway and down the ladder.
public sealed partial class PlatformVisit
{
    /// <summary>Seconds to open or close each part of the hangar's gear.</summary>
    const float GATE_TIME = 1.1f, GANG_TIME = 1.6f, MAST_TIME = 2;

    /// <summary>
    /// Pixels from the rocket's axis to a visitor who stands in the hangar (INSIDE_DX), to one who has come out of its gate
    /// (OUT_DX), and to the ladder's mast.
    /// </summary>
    const float INSIDE_DX = -9, OUT_DX = -39, MAST_DX = RocketGear.MAST_X;

    /// <summary>The hangar's floor above the rocket's base.</summary>
    const float HANGAR_Y = RocketGear.FLOOR;

    /// <summary>
    /// The climb starts with a key press within HEAD_REACH pixels of the ladder, or after HEAD_PUSH seconds of walking against
    /// it.
    /// </summary>
    const float HEAD_REACH = 6, HEAD_PUSH = 0.25f;

    /// <summary>Pixels that the first visitor must have gone along the gangway before the second comes out.</summary>
    const float OUT_CLEAR = 12;

    /// <summary>
    /// Frames of <see cref="BoardingData.Leave"/> in which the pilot climbs up into a walker: the first, the first
    /// of the part that repeats, and the one after that part. Here they are played backwards, for the way down.
    /// </summary>
    const int START = 318, CYCLE0 = 343, CYCLE1 = 417;

    /// <summary>Number of frames before the part that repeats, and in that part.</summary>
    const int LEAD_IN = CYCLE0 - START, CYCLE = CYCLE1 - CYCLE0;

    /// <summary>Speed of the climb as a multiple of that in BoardingData.Leave.</summary>
    const float CLIMB_SPEED = 1.6f;

    /// <summary>Frames of the climb from one rung's sound to the next, if the sound tables set no steady beat for it.</summary>
    const float LADDER_STEP = 2;

    /// <summary>Frame of the climb below which the rungs are silent.</summary>
    const float LOWEST_RUNG = 23;

    const int NO_RUNG = int.MinValue;

    /// <summary>
    /// The hangar's gate, gangway and mast; null once all is in, and for a visitor who came without a rocket. A second player who
    /// came along shares the first one's.
    /// </summary>
    RocketGear gear;

    /// <summary>Seconds for which the visitor has walked against the ladder's head.</summary>
    float headPush;

    /// <summary>Frame of the climb, counted from the ladder's foot, and the number of these frames.</summary>
    float climb;
    int climbN;

    /// <summary>The rung that was last heard.</summary>
    int lastRung = NO_RUNG;

    /// <summary>
    /// Whether the rocket's hangar has been shut behind the last visitor, or there is none to shut. It has nothing to do with
    /// <see cref="Sealed"/>.
    /// </summary>
    public bool SealedDone { get; private set; }

    /// <summary>
    /// Whether the second visitor hasn't come down to the deck yet, so that the rocket's gear must stay out. He is never Opening.
    /// </summary>
    bool InHangar => state is State.Aboard or State.Emerge or State.Gangway or State.ClimbDown or State.Thrown;
    float InsideX => body.X + INSIDE_DX;
    float OutX => body.X + OUT_DX;
    float HangarFloor => body.Y + HANGAR_Y;

    /// <summary>World x of a visitor at the ladder's head.</summary>
    float TopX => RungX(climbN - 1);

    /// <summary>World x of the visitor at this moment of his climb, not that of the ladder.</summary>
    float LadderX => Maths.Smooth(RungX(0), TopX, climb / Math.Max(1, climbN - 1));

    static float[] LeaveY => BoardingData.Leave.Y;
    static float CycleRise => LeaveY[CYCLE1] - LeaveY[CYCLE0];

    /// <summary>Returns the sheet's frame for a frame of the whole climb, counted from the ladder's foot.</summary>
    static int Climb(int s) => s < LEAD_IN ? START + s : CYCLE0 + (s - LEAD_IN) % CYCLE;

    /// <summary>Returns the height in pixels that a frame of the climb has reached.</summary>
    static float ClimbY(int s) => LeaveY[Climb(s)] + CycleRise * (Math.Max(s - LEAD_IN, 0) / CYCLE);

    /// <summary>Returns the world x of a frame of the climb.</summary>
    float RungX(int s) => body.X + MAST_DX - (BoardingData.Leave.X[Climb(s)] - BoardingData.LadderX);

    static int LadderFrames()
    {
        int top = LEAD_IN;
        while (ClimbY(top) < HANGAR_Y) top++;
        return top + 1;
    }

    void Deploy(float dt)
    {
        if (gear == null || Follows) return;
        if (gear.Gate < 1) gear.Gate = Maths.Toward(gear.Gate, 1, dt / GATE_TIME);
        else if (gear.Gangway < 1) gear.Gangway = Maths.Toward(gear.Gangway, 1, dt / GANG_TIME);
        else gear.Mast = Maths.Toward(gear.Mast, 1, dt / MAST_TIME);
    }

    /// <summary>Draws mast, gangway and gate in, one after the other; returns true when all is in.</summary>
    bool Stow(float dt)
    {
        if (gear.Mast > 0) gear.Mast = Maths.Toward(gear.Mast, 0, dt / MAST_TIME);
        else if (gear.Gangway > 0) gear.Gangway = Maths.Toward(gear.Gangway, 0, dt / GANG_TIME);
        else gear.Gate = Maths.Toward(gear.Gate, 0, dt / GATE_TIME);
        return gear.Gate <= 0;
    }

    void SealTick(float dt)
    {
        if (noRocket || gear == null) SealedDone = true;
        else if (Follower is not { InHangar: true } && Stow(dt)) DropGear();
    }

    void DropGear()
    {
        gear?.Destroy();
        gear = null;
        Follower?.gear = null;
    }

    /// <summary>Waits in the hangar until the gangway is out. A sick rocket puts none out, but shakes its rider out.</summary>
    void Open(float dt)
    {
        if (Sealed)
        {
            ResetThrowCamera();
            Go(State.Shaken);
            return;
        }
        Deploy(dt);
        if (gear.Gangway < 1) return;
        AppearInHangar();
        Go(State.Emerge);
    }

    void AppearInHangar()
    {
        (x, y, face, sr.Enabled) = (InsideX, HangarFloor, -1, true);
        gear?.Clip([sr]);
    }

    /// <summary>Whether the first visitor is well along the gangway, or beyond it.</summary>
    bool LeadIsClear => lead.state switch
    {
        State.Opening or State.Emerge => false,
        State.Gangway => lead.x <= OutX - OUT_CLEAR,
        _ => true,
    };

    /// <summary>Lets the second player out of the rocket once the first is out of his way.</summary>
    void WaitAboard()
    {
        if (Follows && lead.Sealed) WaitForThrow();
        else if (!Follows || LeadIsClear)
        {
            AppearInHangar();
            Go(State.Emerge, "второй выходит из ракеты");
        }
    }

    void Emerge(float dt)
    {
        Deploy(dt);
        if (WalkTo(dt, OutX, HangarFloor)) Go(State.Gangway, "космонавт на мостике");
    }

    void WalkGangway(float dt)
    {
        if (HoloDemo && !Follows)
        {
            SkipToHologram();
            return;
        }
        y = HangarFloor;
        Deploy(dt);
        Steer(dt, TopX, InsideX);
        headPush = x <= TopX + TOUCH && Ctl.Held(Command.Left) ? headPush + dt : 0;
        bool wants = Ctl.Pressed(Command.Down) || Ctl.Pressed(Command.Action) || headPush >= HEAD_PUSH;
        if (x > TopX + HEAD_REACH || gear is { Mast: < 1 } || !wants) return;
        Ctl.EatEnter();
        (x, vx, headPush, climb) = (TopX, 0, 0, climbN - 1);
        gear?.Unclip(sr);
        Go(State.ClimbDown, "космонавт спускается по лесенке");
    }

    void ClimbDown(float dt)
    {
        climb = Math.Max(0, climb - dt * BoardingData.Fps * CLIMB_SPEED);
        x = LadderX;
        if (climb > 0) return;
        y = FloorAt(x);
        // The other visitor may stand at the ladder's foot, and would be covered: he steps aside, as far as this speed carries him.
        float aside = BesideOther(x) - x;
        if (aside != 0) (vx, face) = (Maths.Side(aside) * Maths.Sqrt(2 * ACCEL * Math.Abs(aside)), Maths.Side(aside));
        Go(State.Free, "космонавт на палубе");
    }

    void LadderSound()
    {
        const string RUNG = "astro_ladder_step";
        if (state != State.ClimbDown || climb < LOWEST_RUNG) lastRung = NO_RUNG;
        else if (Sfx.IsPulse(RUNG)) Sfx.Pulse(this, RUNG, x, y: y, sure: true);
        else
        {
            int rung = Maths.FloorInt(climb / LADDER_STEP);
            if (rung != lastRung && lastRung != NO_RUNG) Sfx.At(RUNG, x, y);
            lastRung = rung;
        }
    }
}
