using static Tarnwel.DayBoardData;

namespace Tarnwel;

// The show of a lost game: a skull rises, and the dark lamps burst.
public sealed partial class DayBoard
{
    /// <summary>Seconds that the skull takes to rise, and then stands before the first lamp bursts.</summary>
    const float SKULL_IN = 1.4f, SKULL_HOLD = 0.5f;

    /// <summary>Seconds until the first lamp bursts on a board without a skull.</summary>
    const float POP_WAIT = 1.2f;

    /// <summary>
    /// Seconds between two bursting small lamps and two crest lamps, and the extra wait before the first crest lamp.
    /// </summary>
    const float POP_EVERY = 0.12f, POP_BIG_EVERY = 0.4f, POP_BIG_AFTER = 0.3f;

    /// <summary>Light of a bursting lamp at its brightest, and the seconds in which it fades.</summary>
    const float POP_LIGHT = 2.5f, POP_LIGHT_FADE = 0.3f;

    /// <summary>Pixels between the board and the skull above it.</summary>
    const float SKULL_GAP = 36;
    const float SKULL_ALPHA = 0.4f;

    /// <summary>
    /// How a lamp bursts. Slow, Fast: pixels per second of its shards; SmokeRise: those of the smoke. Life, and names that end in
    /// T: seconds; names that end in R: radii in pixels. Glow: light on the board, 0 to 1.
    /// </summary>
    readonly record struct PopLook(int Shards, float Slow, float Fast, float Life, float SmokeRise, float SmokeLife, float SmokeR,
        float FlashT, float FlashR, float Glow, float Shake, float ShakeT);

    static readonly PopLook
        //              shards slow fast life  smoke: rise life R   flash: T R   glow   shake T
        POP_SMALL = new(9,     18,  42,  0.8f, 7,  1,    2.5f,      0.09f, 3,    0.55f, 0.6f, 0.14f),
        POP_BIG =   new(22,    30,  75,  1.1f, 12, 1.6f, 5,         0.16f, 8,    1,     2.4f, 0.4f);

    readonly bool[] brokenSmall = new bool[LAMPS], brokenBig = new bool[HALVES];

    /// <summary>Seconds since the show of a lost game began, and since it ended; OFF before that.</summary>
    float overT = OFF, overRest = OFF;

    /// <summary>Light of the lamps that burst just now, 0 to 1.</summary>
    float popGlow;

    /// <summary>Lamps that have burst so far.</summary>
    int popped;
    SpriteRenderer skullSr;

    /// <summary>Seconds since the show of a lost game ended; negative before that.</summary>
    public float OverRest => overRest;

    /// <summary>Begins the show of a lost game, in which the dark lamps burst.</summary>
    public void GameOver()
    {
        if (overT >= 0) return;
        FinishDawn();
        if (demoMode == Demo.Off && (waitHero || chaseT >= 0 || Shown != Lived)) Recount();
        (overT, popped) = (0, 0);
    }

    void GameOverStep(World w, float dt)
    {
        if (overT < 0) return;
        overT += dt;
        float since = overT - (skullSr != null ? SKULL_IN + SKULL_HOLD : POP_WAIT);
        // The dark lamps burst: first the small ones, from the one after the last lit lamp on, then the crest lamps ("halves").
        int dark = lamps - small, all = dark + HALVES - halves;
        for (; popped < all && since >= PopTime(popped, dark); popped++)
            if (popped < dark) PopLamp(w, small + popped);
            else PopCrest(w, halves + popped - dark);
        if (since >= 0 && popped >= all) overRest = overRest < 0 ? 0 : overRest + dt;
        popGlow = Maths.Toward(popGlow, 0, dt / POP_LIGHT_FADE);
    }

    /// <summary>
    /// Seconds into the bursting at which lamp number pop bursts. dark: how many small lamps burst; they come first.
    /// </summary>
    static float PopTime(int pop, int dark) =>
        pop < dark ? pop * POP_EVERY : dark * POP_EVERY + POP_BIG_AFTER + (pop - dark) * POP_BIG_EVERY;

    void PopLamp(World w, int lamp)
    {
        brokenSmall[lamp] = true;
        Pop(w, Centre(lamp), POP_SMALL);
    }

    void PopCrest(World w, int crest)
    {
        brokenBig[crest] = true;
        Pop(w, Half(crest).At, POP_BIG);
        w.Sparks(InWorld(Half(crest).At));
        hopT = 0;
    }

    void Pop(World w, Vector2 at, in PopLook look)
    {
        for (int i = 0; i < look.Shards; i++)
        {
            var speed = Maths.Direction(Vary(0, MathF.Tau)) * Vary(look.Slow, look.Fast) - new Vector2(0, 20);
            var color = (i % 3) switch { 0 => Color.White, 1 => BLUE[3], _ => GLASS };
            bits.Add(new(at, speed, Vary(0.45f, look.Life), color) { Gravity = 160, Unlit = color != GLASS });
        }
        bits.Add(new(at, new(0, -look.SmokeRise), look.SmokeLife, SMOKE) { Puff = true, Radius = look.SmokeR });
        bits.Add(new(at, default, look.FlashT, Color.White) { Disc = true, Radius = look.FlashR });
        popGlow = Math.Max(popGlow, look.Glow);
        w.Shake(look.Shake, look.ShakeT, X, swell: false);
    }

    void MakeSkull()
    {
        if (Tex.Maybe("board_skull") is [var skull, ..]) skullSr = Layer("skull", World.UnlitMaterial, L_FLASH, skull);
    }

    /// <summary>The skull appears row by row from below, behind a bright line.</summary>
    void DrawSkull(float t)
    {
        if (skullSr == null || overT < 0) return;
        float risen = Ease.Smooth(overT / SKULL_IN), boardHeight = GROUND + 1 - lift, foot = boardHeight + SKULL_GAP;
        int width = Maths.RoundInt(skullSr.Sprite.Rect.W), rows = Maths.RoundInt(risen * skullSr.Sprite.Rect.H);
        skullSr.Enabled = rows > 0;
        skullSr.ShownPart = new(0, 0, width, rows);
        skullSr.Object.LocalPosition = new(0, foot);
        skullSr.Color = Color.White.WithAlpha(SKULL_ALPHA * (risen < 1 ? 1 : 0.9f + 0.1f * Maths.Sin(2.4f * t)));
        // The line is drawn in front of all the board's own layers.
        if (risen < 1 && rows > 0)
            P.Rect(new(X - width / 2, foot + rows - 1), new(width, 1), BLUE[4].WithAlpha(0.8f * (1 - risen)), Band + BAND,
                unlit: true);
    }
}
