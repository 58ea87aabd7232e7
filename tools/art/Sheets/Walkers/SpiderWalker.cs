using static Tarnwel.Art.Form;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The hero's spider: a diving bell on a crab's six legs, which keep clear of the pilot's face.</summary>
static class SpiderWalker
{
    const float Thigh = 23;
    static readonly WalkerStrips strips = new("spider_walker", 104, 76);

    public static readonly Sheet[] Sheets =
    [
        .. strips.Moves<SpiderPose>(Paint, (SpiderGait.WalkFrames, SpiderGait.Walking), (SpiderGait.IdleFrames, SpiderGait.Standing),
            (SpiderGait.TapFrames, SpiderGait.Tapping), (SpiderGait.StartFrames, SpiderGait.Starting),
            (SpiderGait.StopEvery, SpiderGait.StopFrames, SpiderGait.Stopping)),
        strips.Make("spider_walker_parked", frames: 1, (c, _) => Parked(c).PaintAll(c)),
        strips.Make("spider_walker_open", frames: 1, (c, _) => Open(c)),
        strips.Make("spider_walker_legs_parked", frames: 1, (c, _) => Parked(c).PaintLegs(c)),
        strips.Make("spider_walker_cockpit", frames: 1, (c, _) => Cabin.Dark(c, SpiderHull.Glass(more: 1), SpiderHull.Helmet)),
        strips.Make("spider_walker_lid", frames: 1, (c, _) => SpiderHull.Lid(c)),
        strips.Make("spider_walker_lid_inner", frames: 1,
            (c, _) => c.Paint(SpiderHull.Glass(more: 0).Flat(), WalkerRamps.Pane, Relief.None)),
        new("spider_walker_lid_arm", 40, 52, SpiderCabinData.LidArmFrames, foot: (18, 6),
            (c, i) => SpiderHull.Arm(c, i / (SpiderCabinData.LidArmFrames - 1f))),
    ];

    static WalkerLayers Parked(Canvas size)
    {
        var layers = new WalkerLayers(size);
        SpiderHull.Parked(layers.Hull);
        Legs(layers, SpiderGait.Standing(0));
        return layers;
    }

    /// <summary>The lid is a picture of its own while it moves, and leaves a hole.</summary>
    static void Open(Canvas c)
    {
        Parked(c).PaintAll(c);
        var hole = c.Layer();
        hole.Paint(SpiderHull.Glass(more: 0), Ramp.Steel, Relief.None);
        c.ClearUnder(hole);
    }

    static void Paint(WalkerLayers layers, SpiderPose pose)
    {
        (layers.Pitch, layers.Middle, layers.Moved) = (pose.Pitch, 8, (0, pose.Rise));
        SpiderHull.Driven(layers.Hull, V(0, pose.Rise), pose.Pitch, pose.Beat);
        Legs(layers, pose);
    }

    /// <summary>Paints the middle leg of each side first, as the others lie over it.</summary>
    static void Legs(WalkerLayers layers, SpiderPose pose)
    {
        foreach (int leg in (int[])[4, 3, 5]) Leg(layers.Far, leg, pose, brighter: -1);
        foreach (int leg in (int[])[1, 0, 2]) Leg(layers.Near, leg, pose, brighter: 0);
    }

    /// <summary>The front leg is on side 1 and the rear one on −1; the middle one bends towards the viewer.</summary>
    /// <param name="leg">0 to 2 are the near legs, 3 to 5 the far ones, each time from the front one back.</param>
    /// <param name="brighter">Tones by which the leg is brighter than the near ones: the far ones are darker.</param>
    static void Leg(Canvas c, int leg, SpiderPose pose, float brighter)
    {
        int side = 1 - leg % 3;
        bool far = leg >= 3;
        Vector2 toe = pose.Toes[leg], hip = V(side == 0 ? -4 : side * (side > 0 ? 20 : 13), 13 + pose.Rise);
        float splay = side <= 0 ? -.2f : far ? .2f : 0;

        // Radians by which the thigh rises from the hip: less while the toe is far out.
        float raised = Math.Clamp(.92f - side * (toe.X - hip.X) * .01f + toe.Y * .012f, .5f, 1.1f) + splay;
        var knee = side == 0
            ? V(float.Lerp(hip.X, toe.X, .35f) - 3, hip.Y + 5.5f + toe.Y * .3f)
            : hip + V(side * MathF.Cos(raised), MathF.Sin(raised)) * (side > 0 ? Thigh - 1 : Thigh);
        var p = Limb(hip, knee, toe, brighter);
        if (side != 0) c.Joints.Add(knee);
        if (side != 0 && !far) Edged(p, Ball(hip, 2.8f), Ramp.SteelDark.Brighter(.5f));
        p.Put(c, relief: 0);
    }

    /// <summary>The shin is a claw, out of which a spike slides to the toe.</summary>
    public static Piece Limb(Vector2 hip, Vector2 knee, Vector2 toe, float brighter)
    {
        var p = new Piece(-52, -8, 104, 56);
        Strut(p, hip, knee, 2.8f, brighter);
        Edged(p, Tapered(knee, toe, (Share: .5f, Half: 2.4f), (.85f, 1.9f), (1, .9f)), Ramp.SteelLight.Brighter(brighter + .5f));
        p.Coat(Tapered(knee, toe, (Share: .8f, Half: 3), (1, 3)), Ramp.Hazard);
        Edged(p, Tapered(knee, toe, (Share: 0, Half: 3), (.22f, 4.4f), (.64f, 2.8f)), WalkerRamps.Hull.Brighter(brighter + 1));
        Hub(p, knee, 3.6f, brighter);
        return p;
    }
}
