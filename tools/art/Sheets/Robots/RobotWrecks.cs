using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// Broken workers, half buried in their biome's soil. Their heads are propped up so far that no drift of snow hides the eye,
/// which opens a little more from frame to frame. The game puts a mast on the trunk, shows the price in dots on the dark plate of
/// the chest, lays the miner's drill beside it and lets the repairman's torch glow; the game's class Wreck has the places.
/// </summary>
static class RobotWrecks
{
    const int Frames = 3;

    public static readonly Sheet[] Sheets =
    [
        .. Wreck("wreck_builder", (c, frame, soil) =>
        {
            Tool(p => BuilderBody.Mallet(p, V(0, 5), turn: 0)).Put(c, V(10, 3), slant: .25f);
            Leg().Put(c, V(13, 3));
            Trunk(Trade.Worker, seed: 3).Put(c, V(5, 5));
            Boulder().Put(c, V(-17, 0));
            Head(RobotHeads.Builder(), Trade.Worker, frame).Put(c, V(-16, 9), slant: -.15f);
            Piece.Bury(c, soil, (Left: -33, Crest: -24, Right: -8, High: 4), (6, 15, 28, 3));
        }),
        .. Wreck("wreck_miner", (c, frame, soil) =>
        {
            Leg().Put(c, V(-15, 4), turn: 2.6f);
            Trunk(Trade.Miner, seed: 5).Put(c, V(-9, 6));
            // The block that props the head up.
            c.Paint(Pod(V(4, 6), 4, 4.6f, boxy: 4), Ramp.Steel.Brighter(1), Relief.Strong);
            Head(RobotHeads.Miner(), Trade.Miner, frame).Put(c, V(6, 11), slant: .15f);
            RobotHeads.Moustache(c, V(2, 12));
            Piece.Bury(c, soil, (Left: -27, Crest: -17, Right: -4, High: 3), (-3, 8, 25, 2));
        }),
        .. Wreck("wreck_repair", (c, frame, soil) =>
        {
            Tool(p => WelderBody.Bottle(p, V(0, 9))).Put(c, V(25, 1), slant: .2f);
            Trunk(Trade.Repairman, seed: 8).Put(c, V(-6, 6));
            Boulder().Put(c, V(15, 0));
            Head(RobotHeads.Repairman(), Trade.Repairman, frame).Put(c, V(13, 9));
            Torch(c, frame);
            Piece.Bury(c, soil, (Left: -31, Crest: -22, Right: -8, High: 2), (4, 24, 33, 4));
        }),
    ];

    static IEnumerable<Sheet> Wreck(string name, Action<Canvas, int, Ramp> paint) => TurretRamps.Grounds.Select(ground =>
        new Sheet(name + ground.BiomeSuffix, 72, 34, Frames, foot: (36, 0), (c, frame) => paint(c, frame, ground.Soil)));

    static Piece Aged(Piece p, Ramp coat)
    {
        p.Chip(amount: .3f, HeartRamps.Rust, coat);
        p.Streak(amount: .35f, Ramp.Copper, length: 5);
        return p;
    }

    /// <summary>The stone on which a head lies.</summary>
    static Piece Boulder()
    {
        var p = new Piece(-14, 0, 28, 14, seed: 4);
        p.Add(Bedrock.Faceted(Poly(-13, 0, -12, 6, -7, 12, 5, 12, 11, 8, 13, 0), 8, seed: 5), Ramp.Rock.Darker(.5f));
        return p;
    }

    /// <summary>Torn wires stand out of the neck.</summary>
    static Piece Trunk(Trade trade, int seed)
    {
        var p = new Piece(-14, -9, 28, 24, seed: seed);
        p.Wire(V(-3, 7), V(-7, 11), Ramp.Red, Tone.Lit, sag: -1);
        p.Wire(V(-2, 7), V(-3, 11), Ramp.Glass, Tone.Lit);
        p.Add(Box(-5, 5, 9, 3), Ramp.SteelDark.Brighter(1));
        p.AddSmooth(Pod(V(0, -3), 11, 10.4f, boxy: 2.9f), trade.Coat.Brighter(.5f));
        p.Recess(Chamfer(-5, -3, 10, 6, cut: 1, cutBelow: 1), Ramp.Rubber.Darker(.5f), deep: 1);
        p.Crack(V(5, 7), V(8, 0));
        return Aged(p, trade.Coat);
    }

    /// <summary>One eye is a dead cross; the other opens from frame to frame.</summary>
    static Piece Head(Piece p, Trade trade, int frame)
    {
        p.Crack(V(-5, 18), V(-7, 12));
        Aged(p, trade.Coat);
        p.Wire(V(-1, 6), V(1, 8), Ramp.SteelLight, Tone.Base);
        p.Wire(V(-1, 8), V(1, 6), Ramp.SteelLight, Tone.Base);
        p.Mark(Box(5, 6, 3, 1 + frame), trade.Eye.Brighter(frame - 1));
        return p;
    }

    /// <summary>A hose drawn up at the knee, with the boot's toe in the air.</summary>
    static Piece Leg()
    {
        var p = new Piece(-4, -6, 20, 18, seed: 6);
        var hose = p.AddSmooth(Capsule(V(0, 0), V(4, 3), 2.6f).Or(Capsule(V(4, 3), V(8, 0), 2.6f)),
            Ramp.SteelLight.Brighter(.5f));
        for (int x = 1; x < 8; x += 2) p.Brighten(hose.And(Box(x, -6, 1, 18)), -1.5f);
        p.AddSmooth(Pod(V(11, 2), 4.4f, 5.6f, boxy: 2.7f).And(Box(0, -6, 12, 18)), RobotRamps.Boots.Brighter(.5f));
        p.Mark(Box(11, -3, 1, 11), Ramp.Rubber);
        return Aged(p, RobotRamps.Boots);
    }

    static Piece Tool(Action<Piece> build)
    {
        var p = new Piece(-9, 0, 18, 26, seed: 2);
        build(p);
        return p;
    }

    /// <summary>The torch, with its nozzle where the game draws the glow.</summary>
    static void Torch(Canvas c, int frame)
    {
        c.Paint(Capsule(V(-13, 9), V(-15, 3), 1.9f), Ramp.SteelLight, Relief.Strong);
        c.Paint(Capsule(V(-15, 2), V(-19.5f, 4.5f), 1.5f), Ramp.Copper.Brighter(1), Relief.Strong);
        c.Paint(Ball(V(-14, 9), 3.2f), Trade.Repairman.Coat.Brighter(1), Relief.Strong);
        for (int y = 0; y < 2 + frame; y++) c.Dot(-20, 6 + y, Ramp.Energy, y == 0 ? Tone.High : y > frame ? Tone.Base : Tone.Lit);
    }
}
