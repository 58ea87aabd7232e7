using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarRamps;
using static Tarnwel.ColossusData;

namespace Tarnwel.Art;

/// <summary>The lift in the colossus's belly. Deck and lips are painted with the deck's top at y = 0.</summary>
static class ColossusLift
{
    const int DeckRight = DeckLeft + 2 * ColossusData.Half;

    /// <summary>Length of the lip (a ramp) at each end of the deck.</summary>
    const int LipLength = 16;

    /// <summary>Width of the coiled cable.</summary>
    const int CoilWide = 9;

    public static readonly Sheet[] Sheets =
    [
        Built("shaft", frames: 1, (ShaftLeft, ShaftBottom, DeckRight + 1, Recess + 2), (p, _) => Shaft(p)),
        Built("lift_deck", frames: 6, (DeckLeft, DeckBottom, DeckRight, Lap + 2), Deck),
        Built("lift_lips", LipFrames, (LipsLeft, LipsBottom, DeckRight + LipLength + 1, LipLength + 2), Lips),
        Built("lift_post", Stages, (PostLeft, PostBottom, -PostLeft, Seg + 1), Stage),
        Built("lift_beacon", frames: 2, (BeaconLeft, BeaconBottom, DeckRight + 11, BeaconBottom + 8), Beacons),
        WarSheet.Centred($"{Prefix}_lift_coil", CoilFrames, (0, 0, CoilWide + 1, CoilFrames), Coil),
    ];

    static Sheet Built(string part, int frames, (int Left, int Low, int Right, int Top) box, Action<Piece, int> build) =>
        WarSheet.Centred($"{Prefix}_{part}", frames, box, (c, f) =>
        {
            var p = new Piece(box.Left, box.Low, box.Right - box.Left, box.Top - box.Low);
            build(p, f);
            p.Put(c, relief: 0);
            c.Outline();
        });

    static void Shaft(Piece p)
    {
        p.Ribs(p.Mark(Box(ShaftLeft, ShaftBottom, DeckRight + 1 - ShaftLeft, 10), Ramp.Rubber), every: 6);
        p.Mark(Box(DeckLeft + 18, Recess - 3, 44, 2), Ramp.WindowLight.Brighter(1));
    }

    /// <summary>
    /// In frame 0 both lamps are dark, in 1 both are green, in 2 and 3 the right one is amber, in 4 and 5 the left one. The game
    /// leaves out 3 and 5.
    /// </summary>
    static void Deck(Piece p, int f)
    {
        foreach (int x in Posts) p.Add(Chamfer(x - 4, 0, 8, Lap + 1, cut: 2), Ramp.Steel.Brighter(.5f), relief: 0);
        p.HazardStripes(p.Add(Box(DeckLeft, DeckBottom, DeckRight - DeckLeft, ColossusData.Slab), Ramp.Steel), every: 10);
        p.Add(Box(DeckLeft, -2, DeckRight - DeckLeft, 2), Ramp.Steel.Brighter(.5f));
        foreach (var (x, lit) in ((int, bool)[])[(DeckLeft + 4, f is 4 or 5), (DeckRight - 4, f is 2 or 3)])
            p.Light(V(x, -5), radius: 1.5f, f == 1 ? Ramp.Green : lit ? Ramp.Amber : WalkerRamps.Unlit);
    }

    /// <summary>The lips of the lift. They begin as ramps, 40 degrees down, and swing up until they are upright.</summary>
    static void Lips(Piece p, int f)
    {
        // 0 slopes down by 30 degrees, 1 is upright; LipFrom is a little below 0.
        float up = float.Lerp(LipFrom, LipTo, f / (LipFrames - 1f));
        var along = WarPart.Rotate(V(LipLength - 1, 0), float.DegreesToRadians(-30 + 120 * up));
        foreach (var (x, side) in ((int, int)[])[(DeckLeft, -1), (DeckRight, 1)])
        {
            Vector2 hinge = V(x, -1.5f), way = along * V(side, 1);
            p.Mark(Rod(hinge, hinge + way, 1.5f), Ramp.Steel.Brighter(.5f));
            p.Mark(Rod(hinge + way * .65f, hinge + way, 1.5f), Ramp.Hazard.Brighter(.5f));
            p.PivotPin(hinge, 2.2f);
        }
    }

    /// <summary>
    /// A piece of the posts on which the deck hangs. They get thinner downwards, so that each slides into the one above.
    /// </summary>
    static void Stage(Piece p, int stage)
    {
        // From the top piece down: 5, 4, 4, 3 and 2 pixels.
        int half = 5 - (stage + 1) * 3 / 5;
        p.Mark(Drum(-half, 0, 2 * half, Seg), (stage < 2 ? Iron : Ramp.SteelLight).Brighter(.5f));
        p.AddSmooth(Drum(-half - 1, 0, 2 * half + 2, 3), (stage % 2 == 0 ? Ramp.Steel : Ramp.Copper).Brighter(.5f));
    }

    static void Beacons(Piece p, int f)
    {
        p.Light(V(BeaconLeft + 4, BeaconBottom + 4), radius: 2, f == 0 ? Ramp.Amber : WalkerRamps.Unlit);
        p.Light(V(DeckRight + 7, BeaconBottom + 4), radius: 2, f == 1 ? Ramp.Amber : WalkerRamps.Unlit);
    }

    /// <summary>
    /// A coiled cable, about f pixels long. It always has 16 turns, which are drawn apart as the deck goes down.
    /// </summary>
    static void Coil(Canvas c, int f)
    {
        const int Turns = 16, Steps = 600;
        for (int i = 0; i <= Steps; i++)
        {
            float t = i / (float)Steps, angle = t * Turns * MathF.Tau;
            c.Dot(5 + MathF.Sin(angle) * 3, CoilFrames - .5f - t * f + MathF.Cos(angle) * .8f, Ramp.Red,
                MathF.Cos(angle) < 0 ? Tone.Lit : Tone.Shadow);
        }
    }
}
