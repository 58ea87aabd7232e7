using static Tarnwel.GlassworksKit;

namespace Tarnwel;

// The box at the post's foot. Its needle follows the arm, and it greets the first player who comes by.
public sealed partial class GlassMirror
{
    /// <summary>Sorting orders of the box, its sparks, and the glint that greets a player.</summary>
    const int ORDER_BOX = 5076, ORDER_SPARKS = 5077, ORDER_GLINT = 5078;

    /// <summary>Maximum number of sparks at a time, and number that a settling mirror throws.</summary>
    const int SPARKS = 28, SPARK_BURST = 7;

    /// <summary>Dots of light that run round the box in a greeting.</summary>
    const int GREET_DOTS = 3;

    /// <summary>Pixels per second squared by which sparks fall.</summary>
    const float SPARK_GRAVITY = 140;

    /// <summary>Length of the needle in pixels.</summary>
    const float NEEDLE_LEN = 3;

    /// <summary>Seconds of the greeting.</summary>
    const float GREET_TIME = 1.6f;

    /// <summary>Pixels within which a player is greeted.</summary>
    const float GREET_R = 56;

    /// <summary>Degrees by which the needle wobbles in the greeting.</summary>
    const float GREET_NEEDLE = 32;

    /// <summary>Radius of the greeting's glint in pixels.</summary>
    const float GREET_GLINT_R = 9;

    /// <summary>Laps of the running dots, and the distance between two as a share of a lap.</summary>
    const float GREET_LAPS = 1.25f, DOT_GAP = 0.07f;

    /// <summary>Shares of the greeting in which a flash comes up and fades.</summary>
    const float FLASH_RISE = 0.07f, FLASH_FADE = 0.38f;

    /// <summary>Opacity up to which nothing is drawn.</summary>
    const float FAINTEST = 0.003f;

    /// <summary>The shares of the greeting at which it flashes, and the sparks of each flash.</summary>
    static readonly float[] GREET_FLASH = [0, 0.42f];
    static readonly int[] GREET_BURST = [9, 6];
    static readonly Color GREET_DOT = new(1, 0.82f, 0.38f);

    /// <summary>
    /// A burst of sparks. Slow and Fast: their least and greatest speed in pixels per second. Short and Long: the shortest and
    /// longest time for which a spark glows, in seconds.
    /// </summary>
    /// <param name="Flat">Radians from the horizontal within which no spark flies.</param>
    /// <param name="Spread">Radius in pixels of the circle in which the sparks start.</param>
    /// <param name="Big">Number of big sparks.</param>
    readonly record struct Shower(float Flat, float Slow, float Fast, float Spread, float Short, float Long, int Big);

    static readonly Shower SNAP = new(0.15f, 18, 55, 0.8f, 0.3f, 0.7f, 2), GREETING = new(0.35f, 25, 70, 1.5f, 0.35f, 0.8f, 3);

    /// <summary>Whether the box has greeted a player. It does so once in a party.</summary>
    public bool Greeted;

    Sprite[] box;
    SpriteRenderer boxSr, greetGlint;
    PixelSparks sparks;

    /// <summary>Whether the arm had swung past its goal, or was at rest, a frame ago. Sparks fly when this becomes true.</summary>
    bool snapped = true;

    /// <summary>Share of the greeting that is over; −1 without one.</summary>
    float greetT = -1;

    /// <summary>Index of the greeting's next flash.</summary>
    int greetFlash;

    /// <summary>Area that the box covers; null without one.</summary>
    public Rect? Foot => boxSr?.Bounds;

    float BoxMid => boxSr.Object.Position.X;
    Vector2 DialAt => Dial[index] + new Vector2(X, 0);

    void MakeBox()
    {
        if ((box = Tex.Maybe("glass_mirror_box")) is not [var first, ..]) return;
        boxSr = Object.AddSprite("mirror_box", World.LitMaterial, ORDER_BOX, first, new(BoxLeft[index] + first.Rect.W / 2, 0));
        sparks = GlassRay.Sparks(Object, "dial spark", SPARKS, ORDER_SPARKS, SPARK_GRAVITY);
        greetGlint = GlassRay.Quad(Object, "greet glint", ORDER_GLINT, GlassRay.Mode.Glint, 0.53f * index + 0.2f);
        greetGlint.Material?.Values.Set("_Len", GREET_GLINT_R);
        (greetGlint.Object.Position, greetGlint.Object.Scale) = (DialAt, new(2 * GREET_GLINT_R));
    }

    void StepBox(float dt)
    {
        float needle = state == State.Dead ? NeedleDroop : NeedleAt(ang);
        if (state == State.Waking) needle = Maths.Lerp(NeedleDroop, needle, ClickTurn(wakeT / WakeN));

        bool settled = state != State.Waking && clickT is < 0 or >= SWUNG_AT;
        if (settled && !snapped && Live)
            Throw(SNAP, SPARK_BURST, DialAt + NEEDLE_LEN * Maths.Direction((90 - needle) * Maths.TO_RADIANS));
        snapped = settled;

        if (!Greeted) WatchGreet();
        greetGlint.Enabled = false;
        if (greetT >= 0) needle += StepGreet(dt);
        boxSr.Sprite = Tex.Pick(box, Maths.RoundInt((needle - NeedleA0) / NeedleStep));
        sparks.Step(dt);
    }

    /// <summary>
    /// Returns the degrees, clockwise from straight up, to which the needle points while the arm stands at this angle in radians.
    /// </summary>
    float NeedleAt(float a)
    {
        var knots = PosAngle[index];
        int k = 1;
        while (k < Positions - 1 && knots[k] < a) k++;
        return Maths.LerpUnclamped(NeedlePos[k - 1], NeedlePos[k], (a - knots[k - 1]) / (knots[k] - knots[k - 1]));
    }

    void Throw(Shower shower, int count, Vector2 from)
    {
        for (int i = 0; i < count; i++)
        {
            var speed = Vary(shower.Slow, shower.Fast) * Maths.Direction(Vary(shower.Flat, Maths.PI - shower.Flat));
            sparks.Emit(from + shower.Spread * SharedRandom.InCircle, speed, Vary(shower.Short, shower.Long), i < shower.Big);
        }
    }

    void WatchGreet()
    {
        if (World.I.Alive()?.PlayerNear(BoxMid).Alive() is not { } body) return;
        if (Math.Abs(body.X - BoxMid) > GREET_R || InSecret(body)) return;
        (Greeted, greetT, greetFlash) = (true, 0, 0);
        string glint = greetGlint.Material == null ? ", звёздочки нет (нет материала GlassRay)" : "";
        Log.Info($"Стеклодувня: тумбочка {index + 1} здоровается, игрок x={Maths.RoundInt(body.X)}, " +
            $"тумбочка x={Maths.RoundInt(BoxMid)}{glint}");
    }

    static bool InSecret(PlayerBody p) => Secrets.SeatEnter(p == World.I.PlayerOf(seat: 0) ? 0 : 1) > 0;

    /// <summary>Moves the greeting on; returns by how many degrees the needle wobbles: two swings that die away.</summary>
    float StepGreet(float dt)
    {
        float u = Maths.Clamp01(greetT += dt / GREET_TIME);
        while (greetFlash < GREET_FLASH.Length && u >= GREET_FLASH[greetFlash])
            Throw(GREETING, GREET_BURST[greetFlash++], DialAt);
        float flash = Flash(u, GREET_FLASH[0]) + 0.6f * Flash(u, GREET_FLASH[1]);
        greetGlint.Enabled = flash > FAINTEST && greetGlint.Material != null;
        greetGlint.Color = Color.White.WithAlpha(Maths.Clamp01(flash));
        RunDots(u);
        if (u >= 1) greetT = -1;
        return (1 - u) * (1 - u) * GREET_NEEDLE * Maths.Sin(4 * Maths.PI * u);
    }

    static float Flash(float u, float at) =>
        Ease.Smooth((u - at) / FLASH_RISE) * (1 - Ease.Smooth((u - at - FLASH_RISE) / FLASH_FADE));

    /// <summary>Draws dots of light that run around the rim of the mirror's box during its greeting.</summary>
    void RunDots(float u)
    {
        float strength = Ease.Smooth(u / 0.1f) * (1 - Ease.Smooth((u - 0.7f) / 0.3f));
        if (strength <= FAINTEST) return;
        float left = X + BoxLeft[index], right = left + box[0].Rect.W - 1;
        ReadOnlySpan<Vector2> rim =
            [new(left, 1), new(left, 14), new(right - 4, 14), new(right - 3, 13), new(right, 13), new(right, 1)];
        for (int i = 0; i < GREET_DOTS; i++)
        {
            float laps = GREET_LAPS * Ease.Smooth(u) - DOT_GAP * i;
            if (laps < 0) continue;
            var color = GREET_DOT.WithAlpha(strength * (1 - 0.25f * i));
            P.Rect(Along(rim, laps % 1), Vector2.One, color, ORDER_SPARKS, unlit: true);
        }
    }

    /// <summary>Returns the point at a share of a path's length.</summary>
    static Vector2 Along(ReadOnlySpan<Vector2> path, float share)
    {
        float way = 0;
        for (int i = 1; i < path.Length; i++) way += share * (path[i] - path[i - 1]).Length();
        for (int i = 1; i < path.Length; i++)
        {
            float leg = (path[i] - path[i - 1]).Length();
            if (way < leg) return Maths.Lerp(path[i - 1], path[i], way / leg);
            way -= leg;
        }
        return path[^1];
    }
}
