using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The arm with which what is left of a walker hauls itself home: it reaches out, grips the ground, and pulls. The game moves the
/// wreck as far as the hand does. For that it knows the numbers of frames, the shoulder's place and the hand's distances too (in
/// Protagonist.WreckLook.cs, and for robots that borrow the arm in Crawler.Kind.cs).
/// </summary>
static class CrawlArm
{
    /// <summary>Frames in which the arm reaches out, and in which it pulls.</summary>
    const int Reach = 8, Pull = 8;

    /// <summary>Height of the hand on the ground.</summary>
    const int Ground = 3;

    /// <summary>Pixels from the shoulder to the hand, after a pull and before it; and by which the elbow stands up.</summary>
    const float Near = 10.5f, Far = 33, Elbow = 6.5f;
    static readonly Vector2 shoulder = V(-17.5f, 12);

    /// <summary>What is left of the walker on tracks crawls on the spider's arm.</summary>
    public static readonly Sheet[] Sheets =
    [
        Strip("hero_crawl_arm", Reach + Pull, (c, i) => Arm(c, Hand(i), WalkerRamps.Hull, grown: 1)),
        Strip("spider_walker_crawl_arm", Reach + Pull, (c, i) => Arm(c, Hand(i), Ramp.SteelLight, grown: 1)),
        Strip("spider_walker_crawl_grow", frames: 12, (c, i) => Arm(c,
            Vector2.Lerp(shoulder + V(2, 1), Hand(Reach + Pull - 1), Noise.Ease((i + 1) / 12f)), Ramp.SteelLight, (i + 1) / 12f)),
    ];

    static Sheet Strip(string name, int frames, Action<Canvas, int> paint) => new(name, 48, 40, frames, foot: (24, 0), paint);

    static Vector2 Hand(int frame)
    {
        if (frame >= Reach) return V(shoulder.X + float.Lerp(Far, Near, (frame - Reach) / (Pull - 1f)), Ground);
        float t = frame / (Reach - 1f);
        return V(shoulder.X + float.Lerp(Near, Far, Noise.Ease(t)), Ground + 10 * MathF.Sin(MathF.PI * t));
    }

    /// <summary>
    /// The elbow points up. The bones slide together as the hand comes near, so that it stays below the pilot's face.
    /// </summary>
    /// <param name="grown">From 0 to 1: an arm that only begins to grow out of the hull is straight.</param>
    static void Arm(Canvas c, Vector2 hand, Ramp sleeve, float grown)
    {
        var p = new Piece(-24, 0, 48, 40);
        var wrist = hand + V(-1, 4);
        float half = (wrist - shoulder).Length() / 2;
        var elbow = WalkerKit.Bend(shoulder, wrist, MathF.Sqrt(half * half + Elbow * Elbow * grown * grown), way: 1);
        p.Mark(Capsule(elbow, wrist, 1.8f), Ramp.Gunmetal);
        foreach (float finger in (float[])[-2.5f, .5f, 3.5f])
            WalkerKit.Edged(p, Capsule(wrist + V(finger * .4f, -1), hand + V(finger, 0), 1.1f), Ramp.Hazard.Brighter(.5f));
        WalkerKit.Edged(p, WalkerKit.Tapered(elbow, wrist, (Share: .1f, Half: 2.4f), (.5f, 3.4f), (.95f, 3)), sleeve.Brighter(1));
        WalkerKit.Strut(p, shoulder, elbow, 2.8f, brighter: 0);
        WalkerKit.Hub(p, elbow, 3.2f);
        WalkerKit.Hub(p, shoulder, 3.8f);
        p.Put(c, relief: 0);
    }
}
