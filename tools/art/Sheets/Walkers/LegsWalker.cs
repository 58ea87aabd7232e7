using static Tarnwel.Art.Form;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The hero's walker on legs: its hull on a bird's legs in heavy boots.</summary>
static class LegsWalker
{
    /// <summary>Length of each of a leg's two bones.</summary>
    const float Bone = 15.5f;

    /// <summary>Height of the hips.</summary>
    const float HipY = 35;

    /// <summary>X of the far hip. That of the near one is 0.</summary>
    const float FarHipX = 9;

    static readonly WalkerStrips strips = new("hero_walker", 72, 84);

    public static readonly Sheet[] Sheets =
    [
        .. strips.Moves<LegsPose>(Paint, (LegsGait.WalkFrames, LegsGait.Walking), (LegsGait.IdleFrames, LegsGait.Standing),
            (LegsGait.TapFrames, LegsGait.Tapping),
            (LegsGait.StartFrames, LegsGait.Starting), (LegsGait.StopEvery, LegsGait.StopLength, LegsGait.Stopping)),
        (strips with { Width = 84, Height = 96 }).Make("hero_board", frames: 17, (c, i) => Parked(c, i / 16f)),
        new("hero_ladder", 24, 50, frames: 41, foot: (12, 21), (c, i) => c.Lay(Ladder(c.Layer(), i / 40f).Mirrored()),
            outlined: false),
    ];

    /// <summary>The ladder. It slides down from the cabin's sill, with hooks at its top and shoes at its foot.</summary>
    /// <param name="down">How far it has slid out, 0 to 1.</param>
    static Canvas Ladder(Canvas c, float down)
    {
        const int Half = 4, Rung = 5;
        Vector2 top = V(0, 25), foot = V(4, -17), end = Vector2.Lerp(top, foot, down);
        if (down == 0) return c;
        for (float y = end.Y + 3; y < top.Y; y += Rung)
        {
            float x = float.Lerp(top.X, foot.X, (top.Y - y) / (top.Y - foot.Y));
            c.Line(V(x - Half, y), V(x + Half, y), Ramp.Hazard, Tone.Lit);
            c.Line(V(x - Half, y - 1), V(x + Half, y - 1), Ramp.Hazard, Tone.Outline);
        }
        foreach (int side in (int[])[-Half, Half])
        {
            c.Line(top + V(side + 1, 0), end + V(side + 1, 0), Ramp.SteelLight, Tone.Outline);
            c.Line(top + V(side, 0), end + V(side, 0), Ramp.SteelLight, Tone.High);
            c.ToneRows(top + V(side, 0), Ramp.Copper, "32", "21");
        }
        return c;
    }

    /// <summary>The empty walker, which looks to the left, while its canopy opens for the pilot to board.</summary>
    static void Parked(Canvas c, float open)
    {
        var layers = new WalkerLayers(c);
        LegsHull.Parked(layers.Hull, open);
        Legs(layers, LegsGait.Standing(0));
        var right = c.Layer();
        layers.PaintAll(right);
        c.Lay(right.Mirrored());
    }

    static void Paint(WalkerLayers layers, LegsPose pose)
    {
        // The walker nods around the pilot, who is a picture of his own and doesn't.
        (layers.Pitch, layers.Middle, layers.Moved) = (pose.Pitch, 13, (pose.Shift, pose.Rise));
        LegsHull.Driven(layers.Hull, V(pose.Shift, pose.Rise), pose.Swing, pose.Beat);
        Legs(layers, pose);
    }

    static void Legs(WalkerLayers layers, LegsPose pose)
    {
        Leg(layers.Near, V(pose.Shift + pose.Twist, HipY + pose.Rise), pose.Near, brighter: 0);
        Leg(layers.Far, V(FarHipX + pose.Shift - pose.Twist, HipY + pose.Rise), pose.Far, brighter: -1);
    }

    /// <summary>The knee points back, out from under the cabin, so that the whole thigh is seen.</summary>
    /// <param name="brighter">Tones by which the leg is brighter than the near one: the far one is darker.</param>
    public static void Leg(Canvas c, Vector2 hip, Boot boot, float brighter)
    {
        var p = new Piece(-36, -2, 72, 48);
        var ankle = OnBoot(boot, -5, 7);
        var knee = Bend(hip, ankle, Bone, way: -1);
        c.Joints.AddRange([knee, ankle]);
        p.Mark(Capsule(knee, ankle, 2.8f), Ramp.Gunmetal.Brighter(brighter));
        Shoe(p, boot, brighter);
        Edged(p, Tapered(knee, ankle, (Share: .1f, Half: 3.6f), (.4f, 5.4f), (.8f, 5.4f), (.96f, 4.4f)),
            WalkerRamps.Hull.Brighter(brighter + 1));
        p.Brighten(Tapered(knee, ankle, (Share: .8f, Half: 5.4f), (.96f, 4.4f)), -1);
        Strut(p, hip, knee, 4.8f, brighter);
        Hub(p, knee, 4.2f, brighter);
        if (brighter == 0) Hub(p, hip, 5.4f);
        p.Put(c, relief: 0);
    }

    /// <summary>A point of the boot. It rolls over its ball (x 0) when the heel is up, and else over its heel (x −11).</summary>
    static Vector2 OnBoot(Boot boot, float x, float y)
    {
        var (sin, cos) = MathF.SinCos(boot.Tip);
        float pivot = boot.Tip > 0 ? 0 : -11;
        return V(boot.X + pivot, boot.Lift) + V((x - pivot) * cos + y * sin, y * cos - (x - pivot) * sin);
    }

    /// <summary>The toe bends, so that it stays on the ground while the heel lifts.</summary>
    static void Shoe(Piece p, Boot boot, float brighter)
    {
        var toe = boot with { Tip = Math.Min(boot.Tip, MathF.Asin(Math.Clamp((boot.Lift - 1) / 8, 0, 1))) };
        Form On(Boot b, params float[] xy) => Slab([.. xy.Chunk(2).Select(q => OnBoot(b, q[0], q[1]))]);
        // Boot and toe cap, then the sole below each.
        p.Add(On(boot, -11, 1, -11, 5, -9, 7.5f, -1, 7.5f, 1, 6, 1, 1), Ramp.Steel.Brighter(brighter * .5f + 1));
        p.Add(On(toe, 0, 1, 0, 6.4f, 3, 6, 5.6f, 4.4f, 6.6f, 1), Ramp.Hazard.Brighter(brighter * .5f + .5f));
        p.Mark(On(boot, -11.5f, -.1f, -11.5f, 2, 0, 2, 0, -.1f), Ramp.Rubber.Brighter(.5f));
        p.Mark(On(toe, -1, -.1f, -1, 2, 7, 2, 7, -.1f), Ramp.Rubber.Brighter(.5f));
    }
}
