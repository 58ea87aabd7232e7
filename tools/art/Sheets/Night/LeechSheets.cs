using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;

namespace Tarnwel.Art;

/// <summary>
/// A red inchworm with a pale doll's head. The game takes the chin for its nose, the point that must touch whom it bites.
/// </summary>
static class LeechSheets
{
    /// <summary>How much the back arches in each picture of the crawl; it reaches out in the seventh.</summary>
    static readonly float[] Arch = [.3f, .55f, .85f, 1, .8f, .45f, 0, .1f];

    /// <summary>
    /// Tail, head and the back's bow in each picture of the jump: it coils, flies with open jaws, and lands flat.
    /// </summary>
    static readonly (Vector2 Tail, Vector2 Head, float Bow, bool Gapes)[] Leap =
    [
        (V(-18, 1), V(5, 5), 5, false), (V(-16, 1), V(4, 5), 8, false), (V(-14, 1), V(3, 5), 10, false),
        (V(-13, 1), V(3, 5), 12, false), (V(-13, 1), V(2, 5), 13, true), (V(-16, 1), V(3, 8), 6, true),
        (V(-18, 1), V(6, 10), -1, true), (V(-19, 3), V(8, 9), -2, true), (V(-19, 7), V(9, 6), 2, true),
        (V(-18, 11), V(9, 5), 4, true), (V(-17, 13), V(9, 5), 3, true), (V(-17, 9), V(7, 5), 2, true),
        (V(-20, 2), V(5, 5), 0, false), (V(-21, 1), V(8, 5), 0, false), (V(-20, 1), V(6, 5), 2, false),
        (V(-19, 1), V(5, 5), 4, false),
    ];

    public static readonly Sheet
        Crawl = new("leech", 38, 22, frames: 8, foot: (24, 2), (c, frame) =>
            Worm(c, V(-21 + 8 * Arch[frame], 1), V(frame >= 6 ? 6 : 5, 5), bow: 2 + 10 * Arch[frame], gapes: frame is 5 or 6)),
        Jump = new("leech_jump", 42, 24, frames: 16, foot: (24, 2),
            (c, i) => Worm(c, Leap[i].Tail, Leap[i].Head, Leap[i].Bow, Leap[i].Gapes)),
        Squash = new("leech_squash", 64, 24, frames: 16, foot: (20, 2), Smear, outlined: false);

    static void Worm(Pose c, Vector2 tail, Vector2 head, float bow, bool gapes)
    {
        var neck = head + V(-3, -2);
        (float, float, float) Ring(float along, float up, float r) => Knot(Vector2.Lerp(tail, neck, along) + V(0, up * bow), r);
        var body = Limb(Ring(0, 0, 1.1f), Ring(.18f, .1f, 1.6f), Ring(.32f, .72f, 2), Ring(.52f, 1, 2.3f), Ring(.72f, .7f, 2.4f),
            Ring(.86f, .12f, 2.6f), Ring(1, 0, 3));
        c.Grow(body.Above(0), SkinOf(Wine).Lightened(.25f).Rings(step: 4, deep: 0).Wet());
        c = c.Moved(head.X, head.Y);
        c.Grow(Egg(-.5f, 1.2f, 5.8f, 6.2f), Mask);
        c.Face(-4, 1, ".##...##.", "#*p#..*p#", "#pp#..pp#", ".##...##.");
        if (gapes) c.Face(-2, -5, ".####.", "#5##5#", "#mppm#", "#5PP5#", ".####.");
        else c.Face(-2, -3, "#5##5#", ".#pp#.", "..##..");
    }

    /// <summary>Bursts under the foot, is dragged out to a rag, and dries. The light goes out of it bubble by bubble.</summary>
    static void Smear(Canvas c, int frame)
    {
        float done = frame / 15f, drag = 1 - (1 - done) * (1 - done), wet = 1 - done;
        float back = -11 + drag * 7, front = 9 + drag * 27;
        for (int x = (int)back; x <= front; x++)
        {
            float t = (x - back) / (front - back), lumps = Noise.At(x * .35f, 0, seed: 7);
            float tall = 1 + 4.4f * wet * wet * (1.1f - t) * (.4f + lumps);
            if (t > .5f && Noise.Roll(x / 3, 0, seed: 9) < (t - .4f) * done) continue;   // the far end tears into drops
            for (int y = 0; y < tall; y++)
            {
                int tone = (y >= tall - 1 ? Tone.Lit : Tone.Base) - (done > .75f ? 1 : 0);
                c.Dot(x, y, Noise.At(x * .6f, y, seed: 11) < .62f ? Wine : Gum, tone);
            }
        }
        for (int i = 0; i < 7 && frame < 5; i++)   // the skin bursts upwards first
        {
            float fly = (frame + 1) * (1.5f + Noise.Roll(i, 0, seed: 3) * 2);
            var at = V(-8 + i * 3 + fly * (.3f + i * .14f), 3 + fly - frame * frame * .35f);
            c.Paint(Ball(at, 1.7f - frame * .2f), i % 3 == 0 ? Pale : Wine, Relief.None);
        }
        for (int i = 0; i < 5; i++)   // bubbles of light, which shrink and go out one after another
            if (done < .25f + i * .13f)
                c.ToneRows(V(back + (front - back) * (.12f + i * .15f), 1), Ramp.Maw, done < .1f + i * .1f ? "34" : ".2", "23");
        if (done < .7f) c.Lamps.Add(new(V((back + front) / 2, 2), Ramp.Maw[Tone.Base], Scale: .3f, .7f - done, Halo: 8));
    }
}
