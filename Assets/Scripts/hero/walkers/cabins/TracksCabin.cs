using Data = Tarnwel.TracksWalkerData;

namespace Tarnwel;

/// <summary>The canopy of the walker on tracks flips up, and the pilot hops over the plough.</summary>
public sealed class TracksCabin(SceneObject root, int glass) : WalkerCabin(glass)
{
    /// <summary>Number of the canopy's drawing in which it is open.</summary>
    const int OPEN = 7;

    /// <summary>Number of the running pilot's drawing in which he seems to fly.</summary>
    const int FLY_FRAME = 2;
    const float LID_FPS = 16;

    /// <summary>Seconds in which the canopy opens or shuts.</summary>
    const float LID = 0.5f;

    /// <summary>Seconds in which the pilot gets up.</summary>
    const float RISE = 0.3f;

    /// <summary>Seconds of his hop.</summary>
    const float JUMP = 0.55f;

    /// <summary>Seconds in which he sits down.</summary>
    const float SINK = 0.3f;

    /// <summary>Seconds after the landing at which the canopy is heard to close.</summary>
    const float CLOSE_HEARD = 0.15f;

    /// <summary>Pixels ahead, or up, beyond which the pilot is drawn in front of the walker, not in it.</summary>
    const float OUT_X = 17, OUT_Y = 42;

    /// <summary>Sorting orders by which he is then drawn in front of the walker.</summary>
    const int OUTSIDE_ABOVE = 14;

    /// <summary>Height in pixels at which the cabin's sounds are heard.</summary>
    const float SOUND_Y = 30;

    /// <summary>Indices of the sounds below.</summary>
    const int OPENS = 0, HOPS = 1, LANDS = 2, CLOSES = 3;
    static readonly string[] CUES = ["tracks_canopy_open", "tracks_hop", "tracks_land", "tracks_canopy_close"];

    /// <summary>Layers: the inside of the open cabin, the pilot on his way, and his helmet under the closed canopy.</summary>
    readonly SpriteRenderer cockpit = Layer(root, "tracks_cockpit"), pilot = Layer(root, "astro_tracks"),
        seated = Layer(root, "tracks_pilot");
    readonly Sprite inside = Tex.One("tracks_walker_cockpit");
    readonly Sprite helmet = Tex.Pick(GlassPaint.Helmet("tracks_walker_pilot", glass), 0);
    readonly Sprite stands = Tex.Pick(GlassPaint.Helmet("astro_idle", glass), 0),
        flies = Tex.Pick(GlassPaint.Helmet("astro_run", glass), FLY_FRAME);

    /// <summary>Index in CUES of the sound that the scene played last; −1 before the first.</summary>
    int stage = -1;

    public override float ExitTime => LID + RISE + JUMP;
    public override float ExitForward => Data.LandX;
    public override float BoardTime => LID + JUMP + SINK + LID;

    /// <summary>Pixels in front of the walker at which the pilot begins to climb in.</summary>
    public override float Foot => Data.LandX;

    public override bool Exit(Spot s, float t, out float at)
    {
        var place = t < LID + RISE ? Risen((t - LID) / RISE) : Hop(Math.Min(1, (t - LID - RISE) / JUMP));
        at = s.X + place.X * s.Face;
        if (t >= ExitTime)
        {
            AfterExit(s, t);
            return false;
        }
        if (t < LID) Cue(s, OPENS);
        if (t >= LID + RISE) Cue(s, HOPS);
        Show(s, Lid(t), place, t < LID + RISE ? stands : flies);
        return true;
    }

    public override bool AfterExit(Spot s, float t)
    {
        Cue(s, LANDS);
        int lid = OPEN - Lid(t - ExitTime);
        if (lid <= 0)
        {
            Hide(s);
            return false;
        }
        if (t - ExitTime >= CLOSE_HEARD) Cue(s, CLOSES);
        Show(s, lid, default, pose: null);
        return true;
    }

    /// <summary>Leaves the cabin closed: it opens only as the pilot climbs in.</summary>
    public override void Await(Spot s, float t) => Hide(s);

    public override bool Board(Spot s, float t)
    {
        const float landed = LID + JUMP, sits = landed + SINK;
        if (t >= BoardTime)
        {
            stage = -1;
            return false;
        }
        Cue(s, t < LID ? OPENS : t < landed ? HOPS : t < sits ? LANDS : CLOSES);
        if (t < LID) Show(s, Lid(t), Hop(1), stands, back: true);
        else if (t < landed) Show(s, OPEN, Hop(1 - (t - LID) / JUMP), flies, back: true);
        else Show(s, OPEN - Lid(t - sits), Risen(1 - (t - landed) / SINK), stands);
        return true;
    }

    public override void Hide(Spot s)
    {
        Off(cockpit, pilot, seated);
        stage = -1;
        ShowBody(s, Canopy(0), s.Face < 0);
    }

    Sprite Canopy(int frame) => GlassPaint.Frame("tracks_walker_board", frame, this.glass);

    /// <summary>Returns the canopy's frame at this many seconds after it began to open.</summary>
    static int Lid(float t) => Math.Clamp(Maths.FloorInt(t * LID_FPS), 0, OPEN);

    /// <summary>Returns the pilot's place between sitting (0) and standing on the seat (1).</summary>
    static Vector2 Risen(float k) => Data.Seat with { Y = Maths.Smooth(Data.Seat.Y, Data.StandY, k) };

    /// <summary>Returns the pilot's place on his hop between the seat (0) and the ground (1).</summary>
    static Vector2 Hop(float u) =>
        new(Maths.Lerp(Data.Seat.X, Data.LandX, u), Data.StandY * (1 - u) + 4 * Data.JumpH * u * (1 - u));

    void Cue(Spot s, int cue)
    {
        if (cue <= stage) return;
        stage = cue;
        Sfx.At(CUES[cue], s.X, SOUND_Y);
    }

    /// <param name="back">Whether the pilot looks at the walker.</param>
    void Show(Spot s, int lid, Vector2 place, Sprite pose, bool back = false)
    {
        int order = s.Picture.Order;
        bool mirrored = s.Face < 0, within = place.X < OUT_X && place.Y < OUT_Y;
        ShowBody(s, Canopy(lid), mirrored);
        Off(cockpit, pilot, seated);
        if (lid > 0) Put(cockpit, inside, new(s.X, 0), mirrored, order - 2);
        if (pose == null) return;
        var head = WalkerKind.Tracks.Sheet.PilotHead;
        if (lid == 0 && within) Put(seated, helmet, new(s.X + head.X * s.Face, head.Y), mirrored, order + 1);
        else
        {
            var at = s.OnSnow(new(s.X + place.X * s.Face, place.Y));
            Put(pilot, pose, at, mirrored != back, within ? order - 1 : order + OUTSIDE_ABOVE);
        }
    }
}
