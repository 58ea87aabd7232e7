using static Tarnwel.Art.Form;
using static Tarnwel.Art.WarRamps;
using static Tarnwel.ColossusData;

namespace Tarnwel.Art;

/// <summary>
/// The ring that fills while the riders in the hull hold a key, its shutter, and the headlight's shaft in the air.
/// </summary>
static class ColossusSigns
{
    /// <summary>Side of the square pictures of the ring and of its shutter.</summary>
    const int RingSize = 21, ShutterSize = 27;

    /// <summary>Steps from the thinnest to the thickest light of the headlight.</summary>
    const int Hazes = 28;

    static readonly Vector2 middle = ColossusHull.RingMiddle;

    /// <summary>The headlight's blue, from barely there to as thick as it gets.</summary>
    static readonly Ramp[] haze = [.. Enumerable.Range(1, Hazes).Select(i =>
        new Ramp(0xA8E0FF, 0xA8E0FF, 0xA8E0FF, 0xA8E0FF) { Opacity = .4f * i / Hazes })];

    public static readonly Sheet
        Dial = WarSheet.Centred("colossus_ring", RingColossus + 1,
            (RingLeft, RingBottom, RingLeft + RingSize, RingBottom + RingSize), PaintDial),
        Shutter = WarSheet.Centred("colossus_shutter", ShutterFrames,
            (ShutterLeft, ShutterBottom, ShutterLeft + ShutterSize, ShutterBottom + ShutterSize), PaintShutter),
        Beam = WarSheet.Centred("colossus_beam", 1, (-ColossusBeamData.OriginX, -ColossusBeamData.OriginY, 620, 8), PaintBeam);

    /// <summary>
    /// A dial that fills clockwise from the top, around a little colossus. After the full one comes a frame without a use; then
    /// RingBare has only the dial, and RingColossus only the colossus.
    /// </summary>
    static void PaintDial(Canvas c, int f)
    {
        float full = f < RingSteps ? f / (RingSteps - 1f) : 0;
        if (f != RingColossus)
            foreach (var (x, y) in Piece.Cells(Ring(middle, 10.5f, 8.2f)))
            {
                float round = (MathF.Atan2(x + .5f - middle.X, y + .5f - middle.Y) / MathF.Tau + 1) % 1;
                c.Dot(x, y, Ramp.Energy, round >= full ? Tone.Shadow : round > full - .05f ? Tone.High : Tone.Lit);
            }
        if (f != RingBare)
            c.ToneRows(middle - V(5, 4), Ramp.Enamel,
                "..4444.....", ".4444444444", "...........", "4444444.44.", "44444444444",
                "4444444...4", ".44..44....", ".44..44....", "444.444....");
    }

    /// <summary>Two ribbed leaves slide apart.</summary>
    static void PaintShutter(Canvas c, int f)
    {
        const float Radius = 12.5f;
        float gap = MathF.Round(13f * f / (ShutterFrames - 1));
        var p = new Piece(ShutterLeft, ShutterBottom, ShutterSize, ShutterSize);
        foreach (int side in (int[])[-1, 1])
        {
            var leaf = Box(ShutterLeft, middle.Y + (side < 0 ? -14 : 0), ShutterSize, 14).Moved(0, side * gap);
            p.Add(Ball(middle, Radius).Flat().And(leaf), Iron.Brighter(1));
            p.Coat(leaf.Less(leaf.Moved(0, side * 3)), Ramp.Hazard.Darker(1));
            for (int y = 6; y < 13; y += 3) p.Brighten(Box(ShutterLeft, middle.Y + side * (y + gap), ShutterSize, 1), -1);
        }
        p.Put(c, relief: 0);
    }

    /// <summary>The headlight's light, thick at the eye and along its middle, with a few rays. It ends at the ground.</summary>
    static void PaintBeam(Canvas c, int _)
    {
        // Y of the ground, which is below 0 because the eye is at 0. The game hangs the eye at that height (ColossusRig.EYE_Y).
        const int Ground = -208;
        for (int x = 0; x < c.Width; x++)
            for (int y = Ground; y < 0; y++)
            {
                float off =
                    (float.RadiansToDegrees(MathF.Atan2(-y, x + .5f)) - ColossusBeamData.Tilt) / (ColossusBeamData.Width / 2);
                // The light fades out before the picture's right edge, which is nearer than its range.
                float toGo = 1 - V(x, y).Length() / (ColossusBeamData.Range - 30);
                if (MathF.Abs(off) >= 1 || toGo <= 0) continue;
                float thick = MathF.Pow(toGo, 1.6f) * MathF.Sqrt(1 - off * off) * (.75f + .25f * Noise.At(off * 5 + 9));
                if ((int)(thick * Hazes) is > 0 and var level) c.Dot(x, y, haze[level - 1], Tone.Base);
            }
    }
}
