using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>What the pilot does on foot. Names like Astronaut.FRAMES are constants of the game, which must agree.</summary>
static class AstronautMoves
{
    /// <summary>Frames of each movement; Cycle is that of a walk and of a run (Astronaut.FRAMES).</summary>
    const int Cycle = 8, Idle = 12, Death = 14, Crawl = 28;

    public static readonly Sheet[] Sheets =
    [
        Make("astro_idle", Idle, Breath),
        // As in astro_sit, two frames for each turn of the helmet, the second one breathed out.
        Make("astro_look", frames: 10, i => Breath(i % 2 * 6) with { Turn = i / 2 }),
        Make("astro_walk", Cycle, i => Walk(i / (float)Cycle)),
        Make("astro_run", Cycle, i => Run(i / (float)Cycle)),
        Make("astro_sit", frames: 10, i => Sits.Sunk(i % 2 * .6f) with { Turn = i / 2 }),
        new("astro_death", 40, 22, Death, foot: (13, 2), (c, i) => Fall(c, i / (Death - 1f))),
        new("astro_crawlout", 40, 18, Crawl, foot: (20, 1), (c, i) => Astronaut.Paint(c, Out(i))),
    ];

    static Sheet Make(string name, int frames, Func<int, Posture> posture) =>
        new(name, 20, 21, frames, foot: (10, 2), (c, i) => Astronaut.Paint(c, posture(i)));

    /// <summary>
    /// In the second half of a breath, from frame 5 to 10, the shoulders hang (Astronaut.EXHALE_FROM and EXHALE_TO).
    /// </summary>
    static Posture Breath(int frame) => Posture.Stands.Sunk(frame is >= 5 and <= 10 ? 1 : 0);

    public static readonly Posture Sits = new(Head: V(.5f, 9.8f), Hip: V(-1, 2.6f),
        NearFoot: V(4, 0), FarFoot: V(5, 0), NearHand: V(2.6f, 3.4f), FarHand: V(3.6f, 3.8f));

    /// <summary>Ten pixels of ground in a cycle (Astronaut.WALK_CYCLE): a planted foot goes back with it.</summary>
    public static Posture Walk(float t)
    {
        Vector2 Foot(float at)
        {
            at -= MathF.Floor(at);
            return at < .5f ? V(2.6f - at * 10, 0) : V(float.Lerp(-2.4f, 2.6f, Noise.Ease(at * 2 - 1)),
                1.6f * MathF.Sin((at * 2 - 1) * MathF.PI));
        }
        float swing = MathF.Cos(t * MathF.Tau) * 2.4f, up = MathF.Cos(t * MathF.Tau * 2) > 0 ? 0 : 1;
        return new(Head: V(.8f, 11.2f + up), Hip: V(0, 4 + up * .5f), NearFoot: Foot(t), FarFoot: Foot(t + .5f) + V(.4f, 0),
            NearHand: V(-swing, 4.8f + MathF.Abs(swing) * .3f), FarHand: V(1 + swing, 5 + MathF.Abs(swing) * .3f));
    }

    /// <summary>Sixteen pixels in a cycle (Astronaut.RUN_CYCLE), with both feet in the air in between.</summary>
    public static Posture Run(float t)
    {
        Vector2 Foot(float at)
        {
            at -= MathF.Floor(at);
            return at < .375f ? V(3.4f - at * 16, 0) : V(float.Lerp(-2.6f, 3.4f, Noise.Ease((at - .375f) / .625f)),
                4 * MathF.Sin((at - .375f) / .625f * MathF.PI));
        }
        float swing = MathF.Cos(t * MathF.Tau) * 3.4f, up = 1.2f * MathF.Max(0, MathF.Cos((t - .44f) * MathF.Tau * 2));
        return new(Head: V(2.2f, 11 + up), Hip: V(0, 4 + up), NearFoot: Foot(t), FarFoot: Foot(t + .5f),
            NearHand: V(.8f - swing, 4.8f + up), FarHand: V(1.8f + swing, 4.8f + up));
    }

    static readonly Posture Lies = new(Head: V(-6.5f, 4.4f), Hip: V(2, 2.4f), NearFoot: V(7.5f, 0), FarFoot: V(6.5f, 2),
        NearHand: V(0, 4.4f), FarHand: V(1, 1), Posture.FaceUp);

    /// <summary>Thrown on the back, one bounce, and still. The pilot stands 7 pixels in front of the foot point.</summary>
    static void Fall(Canvas c, float t)
    {
        float down = Noise.Ease(Math.Min(1, t * 1.6f)), bounce = 3.4f * MathF.Abs(MathF.Sin(t * 9)) * MathF.Pow(1 - t, 1.5f);
        Astronaut.Paint(c,
            Posture.Mix(Posture.Stands with { NearHand = V(-6, 7), FarHand = V(6, 7) }, Lies, down).Moved(V(7, bounce)));
    }

    /// <summary>
    /// He crawls out of the titan's head, from column 6 of the frame to column 27, and gets up. The game cuts the frames by their
    /// size and moves him along by the columns (AstroEscape.CRAWL_W and the constants after it).
    /// </summary>
    static Posture Out(int frame)
    {
        float t = frame / (Crawl - 1f), pull = MathF.Sin(frame * .9f);
        var crawls = new Posture(Head: V(4.6f, 6.2f + pull * .4f), Hip: V(-2.4f, 3),
            NearFoot: V(-6 + pull, 0), FarFoot: V(-6 - pull, .3f),
            NearHand: V(4.4f + pull * 1.8f, .6f), FarHand: V(4.8f - pull * 1.8f, .6f));
        return Posture.Mix(crawls, Posture.Stands with { Head = V(.5f, 11.2f) },
            Noise.Ease(Math.Clamp((t - .8f) / .2f, 0, 1))).Moved(V(6 + 21 * t - 20, 0));
    }
}
