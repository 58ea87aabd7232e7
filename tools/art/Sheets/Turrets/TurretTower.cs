using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.TurretRamps;

namespace Tarnwel.Art;

/// <summary>
/// A red watchtower: a foot on tracks, an armoured waist, a claw that holds the orb 29 pixels above its own foot. Folded, it is a
/// tank with the orb for a head. The game stacks the three stages by the heights of their sheets, and seats the living orb at
/// Turret.ORB_IN_TIER.
/// </summary>
static class TurretTower
{
    /// <summary>Frames in which the tower folds up into a tank.</summary>
    const int FoldFrames = 32;

    /// <summary>The first frames of folding, in which waist and claw sink: the game's Turret.FOLD_MAST_FRAMES.</summary>
    const int SinkFrames = 20;

    /// <summary>Frames of a loop of the tracks.</summary>
    const int RollFrames = 12;

    /// <summary>Height of the foot and of the waist, each of which carries the next stage on its top.</summary>
    const int StageHigh = 32;

    static readonly int[] Sides = [-1, 1];

    public static readonly Sheet
        First = new("turret_stage1", 66, StageHigh, frames: 1, foot: (33, 0), (c, _) => Foot(tank: 0, rolled: 0).Put(c)),
        Second = new("turret_stage2", 36, StageHigh, frames: 1, foot: (18, 0), (c, _) => Waist().Put(c)),
        Third = new("turret_stage3", 46, 44, frames: 1, foot: (23, 0), (c, _) => Claw().Put(c)),
        Fold = new("turret_fold", 72, 126, FoldFrames, foot: (36, 0), (c, i) =>
            Whole(c, sunk: Math.Min(i / (float)SinkFrames, 1),
                tank: Math.Max(i - SinkFrames, 0) / (FoldFrames - SinkFrames - 1f), rolled: 0)),
        Roll = new("turret_tank_roll", 72, 68, RollFrames, foot: (36, 0),
            (c, i) => Whole(c, sunk: 1, tank: 1, i / (float)RollFrames));

    /// <summary>Paints the tower while it folds: the claw sinks into the waist, and then the waist into the foot.</summary>
    /// <param name="sunk">How far the claw and the waist have sunk, from 0 to 1.</param>
    /// <param name="tank">How far the foot has become a tank, from 0 to 1.</param>
    /// <param name="rolled">Share of the tracks' loop that is over.</param>
    static void Whole(Canvas c, float sunk, float tank, float rolled)
    {
        // Heights of the lower ends of waist and claw.
        float waistY = StageHigh - 36 * Noise.Ease(Math.Clamp(sunk * 1.7f - .7f, 0, 1)), jolt = rolled % .5f >= .25f ? 1 : 0;
        float clawY = waistY + StageHigh - 24 * Noise.Ease(Math.Min(sunk * 2.2f, 1)) + jolt;
        var orb = V(0, MathF.Round(clawY) + 29);
        TurretOrb.Shell(Ramp.Ivory).Put(c, orb);
        TurretOrb.Lens(gaze: 0, Ramp.Alarm, Iris).Put(c, orb, relief: 0);
        Claw().Put(c, V(0, clawY));
        Waist().Put(c, V(0, waistY));
        // The sunk waist must not show below the body of the foot.
        c.Repaint((_, y, ramp) => y < 12 ? null : ramp);
        Foot(tank, rolled).Put(c);
    }

    /// <summary>The groove in which the game runs its pulses. It is at the x that Turret.WIRE_AT has for this stage.</summary>
    static void Feed(Piece p, int x, int top) => p.Mark(Box(x, 0, 1, top), Ramp.Rubber.Darker(.5f));

    /// <summary>The foot. For the drive its tracks stretch, and its side legs swing up to be bumpers.</summary>
    static Piece Foot(float tank, float rolled)
    {
        var p = new Piece(-36, 0, 72, 36, seed: 2);
        float lifted = Noise.Ease(Math.Min(tank * 1.6f, 1)), reach = MathF.Round(14 + 6 * Noise.Ease(tank));
        foreach (int side in Sides)
        {
            float x = -4 * lifted, y = 9 * lifted;
            var knee = V(side * (25 + x), 20 + y * .6f);
            p.AddSmooth(Rod(V(side * 10, 24), knee, 2.2f), Ramp.Steel.Brighter(.5f));
            var shin = Poly(side * 22, 20, side * 28, 22, side * 31, 12, side * 29, 2, side * 26, 2).Moved(side * x, y * .6f);
            p.Add(shin.And(Box(-36, y + 2, 72, 36)), Armour.Brighter(.5f));
            p.PivotPin(knee, 3.4f);
            p.Add(Chamfer(side * (27 + x / 2) - 5, MathF.Round(y * 1.4f), 10, 3, cut: 2), Ramp.Steel.Brighter(.5f));
        }
        p.Add(Poly(-17, 10, -13, 29, 13, 29, 17, 10).Carved(q => -q.X * q.X / 36), Armour.Brighter(.5f), relief: 2);
        p.Coat(Poly(-8, 17, -2, 22, 4, 17, 4, 21, -2, 26, -8, 21), Ramp.Ivory.Brighter(.5f), onlyOn: Armour);
        p.AddSmooth(Drum(-15, 28, 30, 4), Ramp.Steel.Brighter(.5f), relief: 2);
        Feed(p, 8, 32);
        p.Chip(amount: .26f, HeartRamps.Rust, Armour);
        Tracks(p, reach, rolled);
        return p;
    }

    static void Tracks(Piece p, float reach, float rolled)
    {
        p.Add(Capsule(V(-reach, 6), V(reach, 6), 6).Flat(), Ramp.Rubber.Brighter(.5f));
        // Studs 4 pixels apart. A loop moves them on by 12, so that it ends as it began.
        for (float x = -reach - rolled * 12 % 4 + 2; x < reach + 2; x += 4) p.Dot(x, 0, Ramp.Steel, Tone.Lit);
        for (int i = 0; i < 4; i++)
        {
            var hub = V(MathF.Round(reach * (i / 1.5f - 1)), 6);
            var spoke = Toward(i - rolled * MathF.Tau) * 2.6f;
            p.Add(Ball(hub, 4.2f).Flat(), Ramp.SteelLight.Brighter(.5f), relief: 0);
            p.Mark(Ball(hub, 1.5f).Flat(), Armour.Brighter(.5f));
            foreach (int side in Sides) p.Dot(hub.X + spoke.X * side, hub.Y + spoke.Y * side, Ramp.Rubber, Tone.Base);
        }
        p.Add(Chamfer(-reach - 6, 11, 2 * reach + 12, 3, cut: 2), Ramp.Ivory.Brighter(.5f));
        foreach (int side in Sides) p.Mark(Box(side * (reach + 2) - 1, 12, 2, 1), Ramp.Cyan);
    }

    static Piece Waist()
    {
        var p = new Piece(-22, 0, 44, 32, seed: 4);
        // A piston on each side.
        foreach (int side in Sides)
        {
            p.AddSmooth(Rod(V(side * 12, 0), V(side * 13, 10), 1.2f), Ramp.SteelLight.Brighter(1));
            p.AddSmooth(Drum(side * 13 - 2, 24, 4, 4), Ramp.Copper.Brighter(1));
            p.AddSmooth(Drum(side * 13 - 4, 9, 8, 15), Armour.Brighter(.5f));
            foreach (int y in (int[])[8, 22]) p.AddSmooth(Drum(side * 13 - 4, y, 8, 2), Ramp.Steel.Brighter(.5f));
        }
        // The body with two chevrons.
        p.Ribs(p.AddSmooth(Drum(-8, 0, 16, 8), Ramp.SteelDark.Brighter(.5f)), every: 2, lying: true);
        p.Add(Poly(-8, 5, -11, 9, -9, 29, 9, 29, 11, 9, 8, 5).Carved(q => -q.X * q.X / 24), Ramp.Ivory.Brighter(1), relief: 2);
        foreach (int y in (int[])[10, 16]) p.Coat(Poly(-6, 0, -1, 4, 4, 0, 4, 3, -1, 7, -6, 3).Moved(0, y), Armour.Darker(.5f));
        p.AddSmooth(Drum(-11, 28, 22, 4), Ramp.Steel.Brighter(.5f), relief: 2);
        Feed(p, 6, 32);
        p.Streak(amount: .4f, Ramp.Copper, length: 6);
        return p;
    }

    static Piece Claw()
    {
        var p = new Piece(-24, 0, 48, 44, seed: 6);
        p.AddSmooth(Drum(-5, 0, 10, 24), Ramp.SteelDark.Brighter(.5f));
        p.AddSmooth(Poly(-8.5f, 0, -6.5f, 10, 6.5f, 10, 8.5f, 0).Carved(q => -q.X * q.X / 14), Armour.Brighter(.5f));
        foreach (int y in (int[])[11, 14, 17]) p.AddSmooth(Drum(-6, y, 12, 2), Ramp.Copper.Brighter(1));
        // The two fingers that hold the orb.
        foreach (int side in Sides)
        {
            var knuckle = V(side * 17, 29);
            p.AddSmooth(Rod(V(side * 7, 8), V(side * 14, 27), 1.1f), Ramp.SteelLight.Brighter(1));
            p.AddSmooth(Rod(V(side * 6, 25), knuckle, 2.4f), Ramp.Steel.Brighter(.5f));
            p.Add(Poly(side * 14, 31, side * 20, 29, side * 22, 35, side * 17, 42, side * 14, 40), Armour.Brighter(.5f));
            p.PivotPin(knuckle, 3.4f);
        }
        p.Add(Poly(-6, 20, -11, 27, -11, 30, 11, 30, 11, 27, 6, 20).Carved(q => -q.X * q.X / 24), Armour.Brighter(.5f),
            relief: 2);
        p.AddSmooth(Drum(-11, 29, 22, 3), Ramp.Steel.Brighter(.5f));
        Feed(p, 4, 29);
        return p;
    }
}
