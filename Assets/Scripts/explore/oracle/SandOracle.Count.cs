using static Tarnwel.SandOracleKit;

namespace Tarnwel;

// The oracle counts three sols (days of the planet). For each a glass turns over and runs out, and the counter above it (the
// tablo) fills.
public sealed partial class SandOracle
{
    /// <summary>Sols that the oracle counts.</summary>
    public const int Days = 3;

    /// <summary>Frames per second of a turning glass.</summary>
    const float FLIP_FPS = 16;

    /// <summary>Ticks (pixels of a tablo, not the game's steps) per second by which a tablo catches up.</summary>
    const float TABLO_CATCH = 6;

    /// <summary>Seconds of one sparkle on a tablo.</summary>
    const float SPARK_T = 0.8f;

    /// <summary>Width and height of a tablo in pixels: room for the columns of TickX and for the highest of TickH.</summary>
    const int TABLO_W = 21, TABLO_H = 6;

    /// <summary>Pixels from one column of ticks to the next.</summary>
    const int TICK_STEP = 2;
    static readonly int TickTotal = TickH.Sum();

    readonly SpriteRenderer[] tabloSr = new SpriteRenderer[GLASSES];

    /// <summary>Whether each glass had begun to turn over by the last frame.</summary>
    readonly bool[] flipped = new bool[GLASSES];

    /// <summary>Ticks that each tablo shows, and that were last painted on it.</summary>
    readonly float[] filled = new float[GLASSES], painted = [-1, -1, -1];

    /// <summary>The sol in which the oracle woke.</summary>
    int wakeDay;

    /// <summary>
    /// The moment at which the oracle woke, in sols, or that sol's dawn (see FollowClock); −1 while it sleeps.
    /// </summary>
    float wakeSol = -1;

    /// <summary>True from the oracle's waking on, also once its three sols are over.</summary>
    bool counting;

    /// <summary>Whether the third glass has run out, and the backpack for the hero is chosen.</summary>
    public bool Ready => State == Phase.Awake && target != null && PourShare(GLASSES - 1) >= 1;
    float FlipTime => flipGlass.Length / FLIP_FPS;
    bool Seen => P != null && P.Seen(X - HALF, 0, X + HALF, CanvasH);

    void StartCount() => (wakeDay, wakeSol, counting) = (World.I.Day, World.I.SolNow, true);

    /// <summary>
    /// Counts from the sol's dawn if the hour has gone back since the oracle woke, as it may while the hero is in space.
    /// Otherwise the first glass would turn back, and wait for that hour again.
    /// </summary>
    void FollowClock()
    {
        if (counting && World.I.SolNow < wakeSol) wakeSol = wakeDay;
    }

    /// <summary>Returns the sol at which the time of this many glasses is over.</summary>
    float Bound(int glasses) => Math.Max(wakeSol, wakeDay + glasses * Days / GLASSES);

    /// <summary>Returns the sol at which a glass turns over; the first one does so as soon as the eye is open.</summary>
    float FlipSol(int i) => i == 0 ? wakeSol + (END + EYE_OPEN) / World.SolLength : Bound(i);

    /// <summary>Seconds since a glass began to turn; negative before.</summary>
    float FlipAge(int i) => counting && World.I.Lives() ? (World.I.SolNow - FlipSol(i)) * World.SolLength : -1;

    /// <summary>Returns how much of a glass has run through, 0 to 1; −1 until it has turned.</summary>
    float PourShare(int i)
    {
        if (FlipAge(i) < FlipTime) return -1;
        float start = FlipSol(i) + FlipTime / World.SolLength, end = Bound(i + 1);
        return end <= start ? 1 : Maths.Share(start, end, World.I.SolNow);
    }

    void TurnGlasses(float dt, bool heard)
    {
        bool seen = Seen;
        for (int i = 0; i < GLASSES; i++)
        {
            float age = FlipAge(i), share = PourShare(i);
            if (heard && age > 0 && age < FlipTime && !flipped[i]) Sfx.At("oracle_flip", X + Clocks[i]);
            flipped[i] = age > 0;
            int frame = (int)(Math.Clamp(age, 0, FlipTime) * FLIP_FPS);
            glass[i].Sprite = broken[i] ? null : Tex.Pick(flipGlass, frame);
            sand[i].Sprite = share < 0 ? Tex.Pick(flipSand, frame) : null;
            pour[i].Show(share, dt, gone: State == Phase.Spent, seen);
        }
    }

    void MakeTablos()
    {
        for (int i = 0; i < GLASSES; i++)
        {
            var picture = Sprite.Painted("sand_oracle_tablo", TABLO_W, TABLO_H, default, new Color32[TABLO_W * TABLO_H]);
            tabloSr[i] = Layer("tablo", picture, Clocks[i] + TickX[0] - 0.5f, TickY, L_BOARD);
            OwnedAssets.Hold(Object, picture, picture.Texture);
        }
    }

    /// <param name="most">Ticks by which a tablo may change.</param>
    void ShowTablos(float most)
    {
        for (int i = 0; i < GLASSES; i++)
        {
            filled[i] = Maths.Toward(filled[i], State == Phase.Spent ? 0 : Math.Max(0, PourShare(i)) * TickTotal, most);
            bool sparkles = filled[i] > 0 && filled[i] < TickTotal;
            if ((sparkles || filled[i] != painted[i]) && Seen) PaintTablo(tabloSr[i].Sprite.Texture, painted[i] = filled[i]);
        }
    }

    /// <summary>
    /// Paints a tablo. Columns fill from the left, each from below. The one that fills sparkles, and calms as the next begins.
    /// </summary>
    static void PaintTablo(Texture tablo, float ticks)
    {
        float sparkle = ticks < TickTotal ? 0.5f + 0.5f * Maths.Sin(WorldTime.Now * 2 * Maths.PI / SPARK_T) : 0;
        for (int column = 0; column < TickH.Length; ticks -= TickH[column++])
        {
            float white = sparkle * Maths.Clamp01(TickH[column] - ticks + 1);
            for (int row = 0; row < TickH[column]; row++)
                tablo[column * TICK_STEP, row] =
                    Color.Lerp(TickRows[row], Color.White, white).WithAlpha(Maths.Clamp01(ticks - row));
        }
        tablo.Apply();
    }
}
