using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotBodies;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.SoldierBodies;
using static Tarnwel.Art.Timing;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The soldier with the machine gun, and a box of ammunition on its back.</summary>
static class GunnerBody
{
    static readonly Vest Green = new(Ramp.Olive, .5f, Ramp.Hazard);

    /// <summary>Pixels by which the box and the belt below it have moved in each quarter of a step.</summary>
    static readonly (Vector2 Box, int Belt)[] Rattles = [(default, 0), (V(0, 1), -1), (default, 0), (V(0, 1), 1)];

    public static readonly Sheet[] Sheets =
    [
        Body("body_soldier_mg", High, (p, pose) =>
        {
            bool fires = pose == Fire;
            var kick = fires ? Kick : default;
            Magazine(p, fires: fires);
            Chest(p, Green);
            Gatling(p, Weapon + kick, fires);
            NearArm(p, Grip + kick);
        }),
        Body("body_soldier_mg_slosh", High, (p, quarter) =>
        {
            Magazine(p, Rattles[quarter].Box, Rattles[quarter].Belt);
            Chest(p, Green);
            Gatling(p, Weapon);
            NearArm(p, Grip);
        }, frames: Rattles.Length),
        Body("body_soldier_mg_idle", RestHigh, CountBelt, frames: CountFrames),
        Turn("body_soldier_mg", Green, p => Magazine(p), GatlingAhead),
    ];

    const int CountFrames = 47;

    /// <summary>Pixels from one cartridge of the belt to the next, and the number of the one that is missing.</summary>
    const int Spacing = 4, Missing = 3;

    /// <summary>
    /// It draws the belt out of its gun and counts, passes the place where a cartridge is missing, and stops short. It knocks on
    /// the box from below until the cartridge jumps out, over the helmet and into its place.
    /// </summary>
    static void CountBelt(Piece p, int frame)
    {
        const int Take = 2, Back = 18, Knock = 25, Knock2 = 30, Home = 37, Reel = 40;
        // Cartridges that are drawn out: one in two frames, the last ones faster.
        float drawn = frame < Back - 2 ? MathF.Min(7, (frame - Take + frame % 2 * .6f) / 2) : frame < Back ? 8 : 7;
        float high = frame < Reel ? 14 + Spacing * drawn : 42 - 8 * (frame - Reel + 1);
        bool holds = frame >= Take && high > 12;
        var hand = V(18.5f, MathF.Round(high) + .5f);

        var fist = frame switch
        {
            < Knock - 1 or > Knock2 + 3 => Grip,
            Knock - 1 or Knock + 1 or Knock + 2 => V(-14, 10),
            Knock2 - 2 or Knock2 - 1 => V(-12, 7),
            Knock => V(-15, 16),
            Knock2 => V(-15, 18),
            _ => V(-10, 9),
        };
        int jump = (frame - Knock) switch { 0 => 2, 1 => 1, _ => (frame - Knock2) switch { 0 => 3, 1 => 4, 2 => 2, _ => 0 } };

        if (holds)
        {
            FarArm(p, hand);
            Belt(p, hand, complete: frame >= Home);
            Edged(p, Ball(hand, 3.3f), Ramp.Ivory.Brighter(1));
        }
        Magazine(p, V(0, jump));
        Chest(p, Green);
        Gatling(p, Weapon - V(0, fist == Grip ? 0 : 1));
        NearArm(p, fist);
        if (frame > Knock2 && frame < Home) Cartridge(p, Flight[frame - Knock2 - 1], turn: (frame - Knock2) * 1.1f);
        if (frame >= Home && frame < Home + 2) Glitter(p, hand - V(0, Spacing * (Missing + 1)), frame == Home ? 4 : 2);
    }

    /// <summary>Places of the cartridge on its way over the helmet.</summary>
    static readonly Vector2[] Flight = [V(-17, 42), V(-10, 47), V(0, 50), V(11, 50), V(22, 48), V(27, 38)];

    /// <summary>The other arm, which comes up from behind the chest.</summary>
    static void FarArm(Piece p, Vector2 hand)
    {
        var elbow = V(MathF.Min(28, 14 + hand.Y * .5f), 6 + hand.Y * .3f);
        Edged(p, Capsule(V(8, 11), elbow, 2).Or(Capsule(elbow, hand, 2, 2.4f)), Ramp.Steel.Brighter(.5f));
    }

    /// <summary>The belt that hangs down from a hand into the gun.</summary>
    static void Belt(Piece p, Vector2 hand, bool complete)
    {
        const int Gun = 12;
        p.Mark(Box(hand.X - 1, Gun, 2, hand.Y - Gun), Ramp.SteelDark);
        for (int i = 0; hand.Y - Spacing * (i + 1) > Gun; i++)
            if (i != Missing || complete) Cartridge(p, hand - V(0, Spacing * (i + 1)));
    }

    /// <param name="turn">Radians from pointing ahead.</param>
    static void Cartridge(Piece p, Vector2 at, float turn = 0)
    {
        Form Laid(Form form) => form.Moved(at.X, at.Y).Turned(at, turn);
        p.Mark(Laid(Box(-3.5f, -1.5f, 7, 3)), Ramp.Hazard.Brighter(1.5f));
        p.Mark(Laid(Box(1.5f, -1.5f, 2, 3)), Ramp.Copper.Brighter(.5f));
    }

    /// <summary>A box of ammunition as high as the helmet; the belt runs down from it behind the shoulder.</summary>
    /// <param name="moved">How far the box has moved from its place.</param>
    /// <param name="swung">Pixels by which the belt has swung to the right.</param>
    static void Magazine(Piece p, Vector2 moved = default, int swung = 0, bool fires = false)
    {
        p.Aside(V(swung, 0), () =>
        {
            p.Mark(Chamfer(-19, 6, 9, 14, cut: 1, cutBelow: 1), Ramp.SteelDark);
            for (int y = fires ? 7 : 8; y < 20; y += 2) p.Mark(Box(-18, y, 6, 1), Ramp.Hazard.Brighter(1));
        });
        p.Aside(moved, () =>
        {
            var box = p.Add(Chamfer(-25, 19, 15, 17, cut: 2, cutBelow: 2), Ramp.Olive.Brighter(1));
            p.Coat(box.And(Rows(24, 29)), Ramp.Hazard.Brighter(1));
            p.Brighten(box.And(Rows(32, 33)), -1.5f);
            for (int x = -22; x < -13; x += 3) p.Mark(Box(x, 25, 1, 3), Ramp.Rubber);
            p.Mark(Box(-22, 36, 8, 2), Ramp.Steel);
        });
    }

    static void Gatling(Piece p, Vector2 at, bool fires = false)
    {
        Edged(p, Rod(at + V(6, 0), at + V(19, 0), 4), Ramp.Rubber);
        for (int y = fires ? -2 : -3; y < 4; y += 3) p.Mark(Rod(at + V(6, y), at + V(19, y), 1), Ramp.SteelLight.Brighter(.5f));
        p.AddSmooth(Rod(at + V(15, 0), at + V(17, 0), 5), Ramp.Hazard.Brighter(.5f));
        Edged(p, Rod(at + V(-1, 0), at + V(9, 0), 5.2f), Ramp.SteelDark.Brighter(.5f), bevel: 1);
        p.Mark(Box(at.X + 3, at.Y + 2, 4, 1), Ramp.Cyan);
    }

    /// <summary>The gun as it turns to the viewer, until one looks into its barrels.</summary>
    static void GatlingAhead(Piece p, float seen)
    {
        Edged(p, Capsule(V(0, 8), V(8 * seen, 8), 5.2f), Ramp.SteelDark.Brighter(.5f));
        float thin = 1.5f + 3.5f * (1 - seen);
        Vector2 ring = V(15 * seen, 8), mouth = V(18 * seen, 8);
        if (seen > .1f) Edged(p, Capsule(V(8 * seen, 8), ring, 3.6f), Ramp.Rubber);
        p.AddSmooth(Ball(ring, thin, 5.4f), Ramp.Hazard.Brighter(.5f));
        p.Mark(Ball(mouth, thin * .8f, 4.2f).Flat(), Ramp.Rubber);
        for (int i = 0; i < 4; i++)
        {
            var at = mouth + Toward(i * MathF.PI / 2 + .78f) * V(thin * .55f, 2.6f);
            p.Mark(Ball(at, Math.Min(1.2f, thin * .4f), 1.2f), Ramp.SteelLight.Brighter(1));
        }
    }
}
