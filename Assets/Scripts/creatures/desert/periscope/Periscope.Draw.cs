namespace Tarnwel;

// The stalk above the sand, the dark shape of what is buried, and the sand that it stirs.
public sealed partial class Periscope
{
    /// <summary>Pixels below the ground at which the foot of each sheet lies (Under in the art tool's PeriscopeSheets).</summary>
    const float UNDER = 54;

    /// <summary>Pixels of travel in one cycle of the crawling sheet.</summary>
    const float CRAWL_STRIDE = 60;

    /// <summary>Cycles of that sheet per second while the periscope lies still.</summary>
    const float IDLE_PHASE = 0.25f;

    /// <summary>Pixels of travel in one frame up to which the periscope counts as still.</summary>
    const float STILL = 0.001f;

    /// <summary>Seconds of stillness after which a crawl is over.</summary>
    const float CRAWL_STOP = 0.25f;

    /// <summary>
    /// Seconds in which the eye's movements repeat: while it watches, gloats over a broken robot, and marvels. The clip
    /// "periscope_gloat" has two laughs in each GLOAT_LOOP.
    /// </summary>
    const float WATCH_LOOP = 1.6f, GLOAT_LOOP = 0.8f, MARVEL_LOOP = 6.4f;

    /// <summary>Grains per second that trickle up just before a shot.</summary>
    const float CHARGE_GRAINS = 24;

    /// <summary>The phase of a dodge, an index in DODGE_SHEETS, in which the eye stares without moving.</summary>
    const int DODGE_HOLD = 6;

    static readonly Color SAND = new Color32(222, 196, 148), SAND_DARK = new Color32(170, 136, 98);

    /// <summary>Names of the sheets by act. A dodge has a sheet for each phase instead.</summary>
    static readonly string[] SHEETS =
    [
        "crawl", "charge", "strike", "watch", "hide", "death", "dodge_duck",
        "gloat", "gloat_in", "gloat_out", "marvel_in", "marvel", "marvel_out",
    ];
    static readonly string[] DODGE_SHEETS =
        ["dodge_duck", "dodge_rise", "dodge_stare", "dodge_toorb", "dodge_orb", "dodge_tohit", "dodge_stare", "dodge_back"];

    Sprite[][] sheets, dodge;

    /// <summary>Shows the buried part of the stalk's picture as a dark shape.</summary>
    SpriteRenderer ghost;

    /// <summary>The soft body under the sand, from which the stalk grows.</summary>
    PeriscopeBlob blob;

    /// <summary>The eye in the shown frame: pixels ahead, pixels up, and the iris's diameter. Null while it is under the sand.</summary>
    Vector3? eye;

    /// <summary>Where in its cycle the crawling sheet is, 0 to 1.</summary>
    float phase;

    /// <summary>World x in the last frame, and the seconds for which the periscope has been still.</summary>
    float lastX, stillT;
    bool crawling;

    void Dress()
    {
        static Sprite[] Load(string key) => Tex.Frames("periscope_" + key);
        (sheets, dodge) = (Array.ConvertAll(SHEETS, Load), Array.ConvertAll(DODGE_SHEETS, Load));
        MakeSprite(sheets[(int)Act.Crawl], Band + L_MAIN);
        ghost = Object.AddSprite("ghost", order: ORDER_UNDERGROUND);
        UnderLook.Apply(ghost);
        blob = PeriscopeBlob.Make(Object, Object.Id);
        Draw();
    }

    protected override void Animate(float dt)
    {
        T += dt;
        float moved = Math.Abs(X - lastX);
        lastX = X;
        if (act == Act.Death && !popped && Progress >= POP_AT) Pop();
        if (act == Act.Crawl) phase = Maths.Repeat(phase + (moved > STILL ? moved / CRAWL_STRIDE : dt * IDLE_PHASE), 1);
        Tend();
        Draw();
        if (act == Act.Charge && Dice.value < CHARGE_GRAINS * Progress * dt)
            Grain(X + Dice.Range(-14f, 14f), new(Dice.Range(-10f, 10f), Dice.Range(15f, 45f)), Dice.Range(0.2f, 0.4f));

        blob.Motion = dt > 0 ? Maths.Clamp01(moved / dt / Math.Max(1, speed)) : 0;
        blob.Charge = act == Act.Charge ? Progress : Maths.Toward(blob.Charge, 0, 2 * dt);
        blob.Dir = dir;
        blob.Tick(dt);
        Rustle(act == Act.Crawl && moved > STILL, dt);
        if (sinking && blob.Gone) Dismiss();
    }

    /// <summary>Plays the sounds of setting out and of crawling.</summary>
    void Rustle(bool moving, float dt)
    {
        if (moving)
        {
            Sfx.Hold(this, "periscope_crawl", X);
            if (!crawling) Sfx.At("periscope_startstop", X);
            (crawling, stillT) = (true, 0);
        }
        else if (crawling) crawling = (stillT += dt) < CRAWL_STOP;
    }

    /// <summary>Returns the present frame of a sheet with n frames whose loop takes this many seconds.</summary>
    int LoopFrame(float seconds, int n) => (int)(T / seconds * n) % Math.Max(1, n);
    int MarvelFrame(int n) => LoopFrame(MARVEL_LOOP, n);

    void Draw()
    {
        SetSheet(act == Act.Dodge ? dodge[dodgePhase] : sheets[(int)act]);
        int frame = act switch
        {
            Act.Crawl => (int)(phase * Frames),
            Act.Watch => LoopFrame(WATCH_LOOP, Frames),
            Act.Gloat => LoopFrame(GLOAT_LOOP, Frames),
            Act.Marvel => MarvelFrame(Frames),
            Act.Dodge when dodgePhase == DODGE_HOLD => 0,
            _ => Math.Min(Frames - 1, (int)(Progress * Frames)),
        };
        eye = PeriscopeEyes.At(act == Act.Dodge ? DODGE_SHEETS[dodgePhase] : SHEETS[(int)act], frame);
        Frame = frame;
        ghost.Sprite = Spr.Sprite;
        Spr.FlipX = ghost.FlipX = dir < 0;

        // The folded stalk rises and sinks with the body that it grows from.
        float sunk = act == Act.Crawl ? blob.Object.LocalPosition.Y : 0;
        Spr.Object.LocalPosition = ghost.Object.LocalPosition = new(0, sunk - UNDER);
    }

    /// <summary>Throws up n grains; spread and up are their greatest speeds in pixels per second.</summary>
    void Burst(int n, float spread, float up)
    {
        for (int i = 0; i < n; i++)
            Grain(X + Dice.Range(-8f, 8f), new(Dice.Range(-spread, spread), Dice.Range(0.4f * up, up)), Dice.Range(0.4f, 0.9f));
    }

    void Grain(float x, Vector2 velocity, float life) =>
        Motes.Emit(new(x, 0.5f), velocity, life, Dice.value < 0.5f ? SAND : SAND_DARK, size: 1,
            accel: new(0, -180), order: Band + L_MAIN + 1);
}
