using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The upper half of a gunner robot that has lost its chassis and crawls on its belly, with its weapon on its back. The game stands
/// its mast on the back, writes the price on the dark plate of the chest, and hangs the arm on the shoulder; those places, and
/// the arm's reach, are in Crawler.KINDS.
/// </summary>
static class Crawlers
{
    const int Wide = 56, High = 32, ArmWide = 34;

    /// <summary>Frames of a death, and those in which an arm reaches out and pulls.</summary>
    const int DeathFrames = 12, ReachFrames = 8, PullFrames = 8;

    /// <summary>The shoulder's distance from the left edge of an arm's frame.</summary>
    const float ArmPivot = 5.5f;

    public static readonly Sheet[] Sheets =
    [
        .. Kind("crawler_mg", V(13, 9.5f), plate: 4, far: 15, near: 4, MachineGun),
        .. Kind("crawler_rocket", V(8, 8.5f), plate: 2, far: 14, near: 5, Launcher),
        .. Kind("crawler_laser", V(12, 10.5f), plate: 1, far: 18, near: 4, Laser),
    ];

    /// <param name="shoulder">Pixels from the middle of the frame's lower edge.</param>
    /// <param name="plate">Pixels from the frame's middle to the middle of the dark plate, to the right.</param>
    /// <param name="far">Pixels by which the hand is ahead of the shoulder before a pull.</param>
    /// <param name="near">Pixels by which the hand is ahead of the shoulder after a pull.</param>
    /// <param name="weapon">Gets its place on the back, and whether the crawler still lives.</param>
    static Sheet[] Kind(string name, Vector2 shoulder, float plate, float far, float near,
        Action<Canvas, Vector2, bool> weapon) =>
    [
        new(name, Wide, High, frames: 1, foot: (Wide / 2, 0), (c, _) => Body(c, shoulder, plate, weapon, dead: 0)),
        .. TurretRamps.Grounds.Select(ground => new Sheet(name + "_die" + ground.BiomeSuffix, Wide, High, DeathFrames,
            foot: (Wide / 2, 0), (c, i) =>
            {
                float dead = (i + 1f) / DeathFrames;
                Body(c, shoulder, plate, weapon, dead);
                Decay(c, dead, ground.Soil);
            })),
        new(name + "_arm", ArmWide, 24, ReachFrames + PullFrames, foot: (ArmWide / 2, 0),
            (c, i) => Arm(c, shoulder.Y, far, near, i)),
    ];

    /// <summary>Paints everything but the arm. In death the head drops first, and the body sinks.</summary>
    /// <param name="dead">How far the death has come: 0 while the crawler lives, 1 in its last frame.</param>
    static void Body(Canvas c, Vector2 shoulder, float plate, Action<Canvas, Vector2, bool> weapon, float dead)
    {
        float droop = Math.Min(dead * 4, 1), sunk = MathF.Round(19 * MathF.Pow(Math.Max(dead - .2f, 0) / .8f, 1.4f));
        var chest = V(plate - 1, 6 - sunk);
        weapon(c, chest + V(-8, 8 - 2 * droop), dead == 0);
        Spine(c, chest);
        Head(c, V(shoulder.X - 5 * droop, 11 - MathF.Round(10 * droop) - sunk), -.3f * droop, dead == 0);
        c.Paint(Pod(chest + V(1, 0), shoulder.X - plate + 3, 6.6f, boxy: 3.2f), Ramp.RedCloth.Brighter(1), Relief.Strong);
        c.Paint(Pod(chest + V(-8, 0), 2.6f, 5.4f, boxy: 3), Ramp.SteelDark.Brighter(1), Relief.Strong);
        c.Paint(Box(chest.X - 3, chest.Y - 3, 8, 6), Ramp.Rubber, Relief.Soft);
        c.Paint(Box(chest.X - 6, chest.Y + 4, 5, 2), Ramp.Steel.Brighter(1), Relief.Soft);
    }

    /// <summary>The torn end of the trunk, where the chassis was.</summary>
    static void Spine(Canvas c, Vector2 chest)
    {
        c.Line(chest + V(-10, 2), chest + V(-24, -5), Ramp.Red, Tone.Lit, sag: 2);
        for (int i = 3; i >= 0; i--)
            c.Paint(Pod(chest + V(-11 - 2.6f * i, -1.5f - .9f * i), 1.7f, 3.4f - .55f * i, boxy: 3), Ramp.SteelLight,
                Relief.Strong);
        c.Line(chest + V(-10, -4), chest + V(-15, -6), Ramp.Hazard, Tone.Lit);
    }

    /// <summary>The gunner's own head, with a dent in the helmet and one eye left.</summary>
    static void Head(Canvas c, Vector2 chin, float nod, bool alive)
    {
        var p = RobotHeads.Soldier();
        p.Crack(V(4, 18), V(1, 10));
        p.Wire(V(-1, 5), V(1, 7), Ramp.SteelLight, Tone.Base);
        p.Wire(V(-1, 7), V(1, 5), Ramp.SteelLight, Tone.Base);
        if (alive) p.Mark(Box(5, 4, 3, 3), Ramp.Alarm.Brighter(1));
        p.Put(c, chin, nod, relief: 0);
    }

    /// <summary>Lets a dead body rust, and covers it with the soil of its land.</summary>
    static void Decay(Canvas c, float dead, Ramp soil)
    {
        c.Repaint((x, y, ramp) =>
            Noise.At(x * .3f + 20, y * .3f, seed: 3) < dead * 1.1f - .15f ? HeartRamps.Rust : ramp.Stained(Ramp.Deep));
        float drift = 7 * MathF.Sin(MathF.PI * dead * .92f);
        if (dead > .2f) Piece.Bury(c, soil, (Left: -26, Crest: -10, Right: 4, High: drift), (-4, 13, 27, drift * .8f));
    }

    static void MachineGun(Canvas c, Vector2 at, bool alive)
    {
        void Part(Form form, Ramp ramp, Relief relief) =>
            c.Paint(form.Moved(at.X, at.Y).Turned(at, -.3f), ramp.Brighter(1), relief);

        foreach (int y in (int[])[-2, 2]) Part(Box(-14, y, 9, 2), Ramp.SteelLight, Relief.Soft);
        Part(Box(-14, -3, 3, 8), Ramp.SteelDark, Relief.Strong);
        Part(Box(-6, -3, 13, 8), Ramp.Steel, Relief.Strong);
        Part(Box(-4, 2, 7, 1), alive ? Ramp.Amber : Ramp.Rubber, Relief.None);
    }

    static void Launcher(Canvas c, Vector2 at, bool alive)
    {
        void Part(Form form, Ramp ramp, Relief relief) =>
            c.Paint(form.Moved(at.X, at.Y).Turned(at, -.4f), ramp.Brighter(1), relief);

        Part(Ball(V(-11, 3.5f), 2.6f), Ramp.Red, Relief.Strong);
        Part(Box(-10, -4, 16, 11), Ramp.Olive, Relief.Strong);
        Part(Box(-7, -4, 3, 11), Ramp.RedCloth, Relief.None);
        Part(Box(-10, 1, 16, 1), Ramp.SteelDark, Relief.None);
        Part(Box(0, 3, 3, 2), alive ? Ramp.Alarm : Ramp.Rubber, Relief.None);
    }

    static void Laser(Canvas c, Vector2 at, bool alive)
    {
        void Part(Form form, Ramp ramp, Relief relief) =>
            c.Paint(form.Moved(at.X, at.Y).Turned(at, -.25f), ramp.Brighter(1), relief);

        Part(Box(-14, 0, 9, 3), Ramp.Steel, Relief.Strong);
        for (int i = 0; i < 3; i++) Part(Box(-8 - i * 3, -3 + i, 2, 9 - 2 * i), Ramp.SteelDark, Relief.Soft);
        Part(Pod(V(2, 1), 8, 4.6f, boxy: 4), Ramp.Ivory, Relief.Strong);
        Part(Box(-3, 1, 9, 2), alive ? Ramp.Energy : Ramp.Rubber, Relief.None);
    }

    /// <summary>An arm that reaches out through the air, and pulls with its hand on the ground.</summary>
    static void Arm(Canvas c, float high, float far, float near, int frame)
    {
        float t = frame % ReachFrames / (ReachFrames - 1f);
        var shoulder = V(ArmPivot - ArmWide / 2, high);
        var hand = frame < ReachFrames
            ? V(shoulder.X + float.Lerp(near, far, Noise.Ease(t)), 2 + 5 * MathF.Sin(MathF.PI * t))
            : V(shoulder.X + float.Lerp(far, near, t), 2);
        var elbow = WalkerKit.Bend(shoulder, hand, Math.Max((hand - shoulder).Length() / 2 + .3f, 6.5f), way: -1);
        elbow.Y = Math.Max(elbow.Y, 2.5f);
        c.Paint(Capsule(shoulder, elbow, 2.1f), Ramp.Steel.Brighter(1), Relief.Strong);
        c.Paint(Capsule(elbow, hand, 2), Ramp.SteelLight.Brighter(1), Relief.Strong);
        c.Paint(Ball(shoulder, 3.6f), Ramp.Olive.Brighter(1), Relief.Strong);
        c.Paint(Ball(hand, 2.4f), Ramp.Ivory.Brighter(1), Relief.Strong);
        foreach (float finger in (float[])[1, 3.5f]) c.Line(hand + V(finger - 1, 1), hand + V(finger, -2), Ramp.Ivory, Tone.Lit);
    }
}
