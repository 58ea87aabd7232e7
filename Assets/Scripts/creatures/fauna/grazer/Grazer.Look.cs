namespace Tarnwel;

// An animal's sheets: walking, stooping, grazing, and the poses of its kind.
public partial class Grazer
{
    /// <summary>Seconds in which an animal stoops to graze, and stands up again; and the least for either.</summary>
    const float STOOP_TIME = 0.45f, RISE_TIME = 0.3f, LEAST_STOOP = 0.05f;

    /// <summary>Pixels per second above which any animal is shown walking.</summary>
    const float WALK_SPEED = 4;
    const float GRAZE_FPS = 3.5f;

    /// <summary>Frames per second of a kind without a stride: when it hardly moves, and what running away at full speed adds.</summary>
    const float CRAWL_FPS = 5, FLEE_FPS = 8;

    /// <summary>The frames of a body, and those of its lit organ; either may be missing.</summary>
    protected readonly record struct Strip(Sprite[] Body, Sprite[] Glow)
    {
        public bool Painted => Body is { Length: > 0 };
    }

    /// <summary>One frame without a picture, for animals that have no sheets.</summary>
    [Lasting(Because.CATALOG)] static readonly Sprite[] NONE = [null];
    [Lasting(Because.PROGRAM)] static readonly HashSet<string> warned = [];

    Strip walk, graze, stoop;

    /// <summary>The lit organ, and the dark outline that shows through the ground; null for kinds without them.</summary>
    SpriteRenderer glowSr, ghost;

    /// <summary>Whether the kind has no pictures at all.</summary>
    bool bare;

    /// <summary>Posture, from 0, in which it walks, to 1, in which it eats.</summary>
    float pose;

    /// <summary>
    /// Brightness of the organ's glow, and opacity of the animal. By day and by night both are 1, and fall to 0 only towards the
    /// inner end of a den's mouth.
    /// </summary>
    float lit = 1, seen = 1;

    /// <summary>Seconds in which a resting animal gets ready to eat: it stoops, takes root, or comes up from the sand.</summary>
    protected virtual float StoopTime => STOOP_TIME;

    /// <summary>Seconds in which an animal gets ready to go on: it rises, pulls free, or goes down into the sand.</summary>
    protected virtual float RiseTime => RISE_TIME;

    /// <summary>Whether it is shown walking: above WALK_SPEED, or half of its pace in a den's mouth if that is less.</summary>
    bool Walks => Math.Abs(vx) > Math.Min(WALK_SPEED, Pace * MOUTH_PACE * Weather.Slow / 2);

    /// <summary>Whether the animal has fully risen from grazing.</summary>
    protected bool Upright => pose <= 0;

    /// <summary>Whether the animal is frozen in the middle of a move.</summary>
    public virtual bool Still => false;

    /// <summary>Looks up the further sheets of its kind.</summary>
    protected virtual void Dress() { }

    /// <summary>Returns true for a pose that replaces the usual sheets; "share" says how far into it, 0 to 1.</summary>
    protected virtual bool Pose(out Strip act, out float share)
    {
        (act, share) = (default, 0);
        return false;
    }

    protected Strip ActSheet(string act) => bare ? default : Load(kind.Act(act));
    static Strip Load(string sheet) => new(Tex.Maybe(sheet), Tex.Maybe(Fauna.Kind.GlowOf(sheet)));

    void MakeLook()
    {
        (walk, graze) = (Load(kind.Walk), Load(kind.Graze));
        bare = !walk.Painted && !graze.Painted;
        if (!walk.Painted || !graze.Painted) MakeDo();
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        var sunk = new Vector2(0, -kind.Under);
        MakeSprite(walk.Body, Band + L_MAIN).Object.LocalPosition = sunk;
        Spr.FlipX = facing < 0;
        if (bare) return;
        stoop = Load(kind.Stoop);
        if (kind.Ghost) UnderLook.Apply(ghost = Object.AddSprite("ghost", material: null, ORDER_UNDERGROUND, walk.Body[0], sunk));
        if (walk.Glow == null || graze.Glow == null) return;
        glowSr = Spr.Object.AddSprite("organ glow", World.UnlitMaterial, Band + L_GEAR);
        glowSr.Color = Color.White.WithAlpha(0);
    }

    /// <summary>Puts the sheet that there is in place of one that is missing, and tells so in the log.</summary>
    void MakeDo()
    {
        if (warned.Add(kind.Key))
            Log.Warn($"Фауна: у вида «{kind.Key}» нет листа {(walk.Painted ? kind.Graze : kind.Walk)}" +
                (bare ? $" и {kind.Graze} — зверь ходит без рисунка" : ""));
        var sheet = bare ? NONE : walk.Painted ? walk.Body : graze.Body;
        (walk, graze) = (walk with { Body = sheet }, graze with { Body = sheet });
    }

    void Show(float dt)
    {
        Shade();
        Animate(dt);
        Spr.FlipX = facing < 0;
        if (glowSr != null) glowSr.FlipX = Spr.FlipX;
        if (ghost != null) ShowGhost();
        if (!bare) Glow(dt);
    }

    void Shade()
    {
        (lit, seen) = InMouth ? (home.Light(X), home.Reveal(X)) : (1, 1);
        Spr.Color = Color.White.WithAlpha(seen);
    }

    void Animate(float dt)
    {
        if (Still && Spr.Sprite != null) return;
        if (Pose(out var act, out float share) && act.Painted)
        {
            Hold(act, share);
            return;
        }
        bool moving = Walks;
        if (stoop.Painted)
        {
            pose = Maths.Toward(pose, moving ? 0 : 1, dt / Math.Max(LEAST_STOOP, moving ? RiseTime : StoopTime));
            moving = Upright;
        }
        if (pose is > 0 and < 1) Hold(stoop, pose);
        else Play(moving ? walk : graze, dt, moving ? WalkFps : GRAZE_FPS);
    }

    float WalkFps
    {
        get
        {
            if (kind.Stride > 0) return Math.Abs(vx) * Fauna.WALK_FRAMES / kind.Stride;
            return CRAWL_FPS + FLEE_FPS * Math.Min(1, Math.Abs(vx) / Math.Max(1, Pace * Cfg.fleeK));
        }
    }

    void Hold(Strip strip, float share)
    {
        SetSheet(strip.Body);
        Frame = Maths.RoundInt(share * (Frames - 1));
        ShowGlow(strip.Glow);
    }

    void Play(Strip strip, float dt, float fps)
    {
        SetSheet(strip.Body);
        Animate(dt, fps);
        ShowGlow(strip.Glow);
    }

    void ShowGlow(Sprite[] glow)
    {
        if (glowSr != null) glowSr.Sprite = glow is { Length: > 0 } ? glow[Math.Clamp(Frame, 0, glow.Length - 1)] : null;
    }

    void ShowGhost()
    {
        (ghost.Sprite, ghost.FlipX, ghost.Color) = (Spr.Sprite, Spr.FlipX, Spr.Color);
        UnderLook.Tick();
    }
}
