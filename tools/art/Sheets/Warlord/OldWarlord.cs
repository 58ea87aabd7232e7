using static Tarnwel.Art.GrazerRamps;
using static Tarnwel.Art.HerdPen;
using static Tarnwel.Art.Mass;
using static Tarnwel.WarlordData;

namespace Tarnwel.Art;

/// <summary>An old general: a peaked cap, one bright eye, a white moustache. All his sheets are painted from his poses.</summary>
static partial class OldWarlord
{
    /// <summary>Rows of a frame under his feet.</summary>
    const int Sole = 2;

    /// <summary>The inner legs are darker, or the moustache would melt into them under his own light.</summary>
    static readonly Skin Plate = Coat(Cream, bright: .15f), InnerPlate = Coat(Hazel, bright: .3f),
        Gold = Coat(Honey, bright: .3f),
        Cloth = Coat(Ramp.Teal, bright: .5f);

    public static readonly Sheet[] Sheets =
    [
        Of("idle", WarlordActs.Idle), Of("walk", WarlordActs.Walk), Of("run", WarlordActs.Run),
        Of("runstop", WarlordActs.RunStop),
        // jelly: he floats on his tentacles. legs and cork: he digs himself out of the ground after his fall.
        Of("transform", WarlordActs.Transform), Of("jelly", WarlordActs.Jelly), Of("legs", WarlordActs.Legs),
        Of("cork_a", WarlordActs.Cork), Of("cork_b", f => WarlordActs.Cork(f + Frames("warlord_cork_a"))),
        Of("salute", WarlordActs.Salute, height: SaluteH), Of("march", WarlordActs.March, height: SaluteH),
        Of("unfold", WarlordActs.Unfold, WarlordActs.UnfoldFrames), Of("dive", WarlordActs.Dive, WarlordActs.DiveFrames),
        Of("bullet", WarlordActs.Bullet, WarlordActs.BulletFrames),
        new("warlord_head", 44, 37, frames: 1, foot: (22, 0), (c, _) => Paint(c, WarlordActs.Bullet(0))),
        new("warlord_folded", 16, 37, frames: 1, foot: (8, 0), (c, _) => Paint(c, WarlordActs.Unfold(0))),
    ];

    static Sheet Of(string act, Func<int, WarlordPose> pose, int? frames = null, int height = FrameH) =>
        new($"{Prefix}_{act}", FrameW, height, frames ?? Frames($"{Prefix}_{act}"), foot: (FrameW / 2, Sole), (c, f) =>
            Paint(c, pose(f)));

    static void Paint(Canvas c, WarlordPose pose)
    {
        var pen = new HerdPen(c);
        var rim = pen.At((int)pose.Centre.X, (int)pose.Centre.Y);
        if (pose.TentaclesOut > 0) Tentacles(rim, pose);
        foreach (var leg in pose.Legs) Leg(pen, leg);
        if (pose.Spread == 0) Folded(rim, pose);
        else if (pose.Spread < 1) Squeezed(rim, pose);
        else Body(rim, pose);
        if (pose.Gloved) Glove(pen, pose.Legs[WarlordLeg.Fore]);
    }

    static void Leg(HerdPen p, WarlordLeg leg)
    {
        var (hip, knee, foot, way, bow, girth) = leg;
        float length = Vector2.Distance(knee, foot), bootFrom = length - Math.Min(9, length * .4f);
        if (length < 3) return;
        var line = (foot - knee) / length;
        var calf = Vector2.Lerp(knee, foot, .38f) + new Vector2(-line.Y, line.X) * way * bow;
        p.Grow(Limb((X: hip.X, Y: hip.Y, Radius: 1.6f), (knee.X, knee.Y, 1.1f)), Coat(Ramp.Steel));
        var shin = Limb((knee.X, knee.Y, 2 * girth), (calf.X, calf.Y, (2.3f + Math.Abs(bow) * .15f) * girth),
            (foot.X, foot.Y + .5f, .8f));
        p.Grow(shin, (girth < 1 ? InnerPlate : Plate).Tip(Gold, bootFrom).Tip(Coat(Navy, bright: .3f), bootFrom + 2));
        p.Set((int)MathF.Round(knee.X) - 2, (int)MathF.Round(knee.Y) - 2, Honey, ".44.", "4#32", "3322", ".21.");
    }

    static void Glove(HerdPen p, WarlordLeg leg)
    {
        var wrist = Vector2.Lerp(leg.Foot, leg.Knee, .3f);
        p.Grow(Limb((wrist.X, wrist.Y, 2), (leg.Foot.X, leg.Foot.Y, 1.5f)), Coat(Wool, bright: .5f));
    }

    /// <summary>Four arms with a spark at their tips, and three threads of light between them, out of a golden fringe.</summary>
    static void Tentacles(HerdPen p, WarlordPose pose)
    {
        foreach (int i in (int[])[0, 1, 2])
            p.Stroke(Ramp.Cyan, Tone.Base, Strand(pose, -5.5f + i * 5, i * .7f + .3f, step: 6.2f));
        foreach (int i in (int[])[0, 3, 1, 2])
        {
            var knots = Strand(pose, -8 + i * 5, i * .7f, step: i is 0 or 3 ? 4.4f : 5.4f);
            p.Grow(Limb([.. knots.Select((at, k) => (at.X, at.Y, 1.8f - k * .2f))]), Coat(Mint, bright: .3f));
            p.Set((int)MathF.Floor(knots[^1].X) - 1, (int)MathF.Floor(knots[^1].Y) - 2, Ramp.Cyan, "43", "32");
        }
        float shown = Math.Min(1, pose.TentaclesOut * 3);
        foreach (int x in (int[])[-8, 7, -3, 2]) p.Soft(Egg(x, -8 - (4.4f - Math.Abs(x + .5f) * .3f) * shown, 3, 2.4f), Gold);
    }

    /// <summary>The bends of a tentacle or thread, from the top. A wave runs down with each pulse, and they spread and close.</summary>
    /// <param name="x">X of its upper end.</param>
    /// <param name="lag">Radians by which it sways later than one with 0.</param>
    /// <param name="step">Pixels from one bend down to the next, when it is all out.</param>
    static (float X, float Y)[] Strand(WarlordPose pose, float x, float lag, float step) => [.. Enumerable.Range(0, 6).Select(k =>
    {
        float beat = pose.Pulse * MathF.Tau, sway = MathF.Sin(lag + k * 1.3f - beat) * k * .55f;
        float flare = .14f + .07f * MathF.Sin(beat - k * .5f) - .1f * pose.Trail, back = pose.Trail * k * k;
        return (x * (1 + k * flare) + (sway - back * .68f) * pose.TentaclesOut, -8 - (k * step - back * .22f) * pose.TentaclesOut);
    })];
}
