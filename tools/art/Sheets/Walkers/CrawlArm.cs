using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The arm with which what is left of a walker hauls itself home: it reaches out, grips the ground, and pulls.</summary>
static class CrawlArm
{
    const int Reach = 8, Pull = 8, Ground = 3;
    const float Near = 10.5f, Far = 33;
    static readonly Vector2 shoulder = V(-17.5f, 12);

    public static readonly Sheet[] Sheets =
    [
        Strip("hero_crawl_arm", Reach + Pull, (c, i) => Arm(c, Hand(i), WalkerRamps.Hull, 1)),
        Strip("spider_walker_crawl_arm", Reach + Pull, (c, i) => Arm(c, Hand(i), Ramp.Light, 1)),
        Strip("spider_walker_crawl_grow", 12, (c, i) => Arm(c, Vector2.Lerp(shoulder + V(2, 1), Hand(Reach + Pull - 1), Noise.Ease((i + 1) / 12f)), Ramp.Light, (i + 1) / 12f)),
    ];

    static Sheet Strip(string name, int frames, Action<Canvas, int> paint) => new(name, 48, 40, frames, (24, 0), paint);

    static Vector2 Hand(int frame)
    {
        if (frame >= Reach) return V(shoulder.X + float.Lerp(Far, Near, (frame - Reach) / (Pull - 1f)), Ground);
        float t = frame / (Reach - 1f);
        return V(shoulder.X + float.Lerp(Near, Far, Noise.Ease(t)), Ground + 14 * MathF.Sin(MathF.PI * t));
    }

    /// <summary>The elbow points up. While the arm grows, its bones do.</summary>
    static void Arm(Canvas c, Vector2 hand, Ramp sleeve, float grown)
    {
        float bone = 19 * grown;
        var wrist = hand + V(-1, 4);
        var to = wrist - shoulder;
        float half = Math.Min(to.Length() / 2, bone);
        var elbow = (shoulder + wrist) / 2 + Vector2.Normalize(V(-to.Y, to.X)) * MathF.Sqrt(Math.Max(0, bone * bone - half * half));
        c.Paint(Capsule(shoulder, elbow, 3.4f, 2.8f), Ramp.Steel);
        c.Paint(Capsule(elbow, wrist, 2.2f), Ramp.Arm);
        c.Paint(Capsule(Vector2.Lerp(elbow, wrist, .15f), Vector2.Lerp(elbow, wrist, .75f), 3, 3.4f), sleeve, 0, Join.Deep);
        c.Paint(Ball(elbow, 3.2f), Ramp.Copper, 0, Join.Deep);
        c.Paint(Ball(shoulder, 4.2f), Ramp.Steel, 0, Join.Deep);
        c.Paint(Ball(shoulder, 2), Ramp.Copper, 0, Join.None);
        foreach (float finger in (float[])[-2.5f, .5f, 3.5f]) c.Paint(Capsule(wrist + V(finger * .4f, -1), hand + V(finger, 0), 1.1f), Ramp.Hazard, 0, Join.Deep);
        c.Paint(Ball(wrist, 2.6f), Ramp.Steel, 0, Join.Deep);
    }
}
