using static Tarnwel.Art.Form;
using static Tarnwel.Art.SaltRamps;

namespace Tarnwel.Art;

/// <summary>Crystals, cubes and drifts of salt.</summary>
static class SaltBrush
{
    /// <param name="lift">Added to its light, which goes from 0 to 1.</param>
    /// <param name="shaded">Where something in front of it casts a shadow.</param>
    public static void Crystal(Canvas c, SaltPrism prism, BossTones stuff, float lift, Func<Vector2, bool>? shaded = null)
    {
        var reach = new Vector2(prism.Half * 1.5f + 2);
        Vector2 min = Vector2.Min(prism.Root, prism.Tip) - reach, max = Vector2.Max(prism.Root, prism.Tip) + reach;
        for (int y = 0; y < max.Y; y++)
            for (int x = (int)min.X; x < max.X; x++)
            {
                var p = V(x + .5f, y + .5f);
                bool leftIn = prism.Has(p + V(-1, 0)), topIn = prism.Has(p + V(0, 1));
                if (prism.Has(p))
                {
                    // An edge that faces the light is brighter.
                    int step = Math.Min((int)((prism.Light(p) + lift + (leftIn && topIn ? 0 : .26f)) * 8), 7);
                    stuff.Dot(c, x, y, Math.Max(1, step - (shaded?.Invoke(p) == true ? 1 : 0)));
                }
                else if (leftIn || topIn) stuff.Dot(c, x, y, 0);
                else if (prism.Has(p + V(1, 0)) || prism.Has(p + V(0, -1))) stuff.Dot(c, x, y, 1);
            }
    }

    /// <summary>Salt grows in cubes with stepped hollows in their faces.</summary>
    /// <param name="half">Half the side in pixels.</param>
    /// <param name="turn">Radians to the right.</param>
    public static void Cube(Canvas c, Vector2 at, float half, float turn, BossTones stuff)
    {
        var upright = Matrix3x2.CreateRotation(turn);
        // The cube is seen from the upper right: above its front and to the right of it, a flank is seen. In a turned cube, steps
        // of one pixel would fray.
        float flank = half * .45f, face = half - flank / 2, stepWidth = turn == 0 ? 1 : 2.2f;
        for (int i = 0; i < 40 * 40; i++)
        {
            Vector2 p = at + V(i % 40 - 20, i / 40 - 20), d = Vector2.Transform(p + V(.5f, .5f) - at, upright);
            var front = d + V(flank, flank) / 2;
            float rim = Math.Max(MathF.Abs(d.X), MathF.Abs(d.Y)), ring = Math.Max(MathF.Abs(front.X), MathF.Abs(front.Y));
            // Pixels beyond the slanting edges that cut off the upper left corner and the lower right one.
            float corner = MathF.Abs(d.X - d.Y) - half * 2 + flank;
            if (rim > half + 1 || corner > 1.4f) continue;
            // The outline, the upper and the right flank, the edge of the front, and the steps of its hollow.
            stuff.Dot(c, p.X, p.Y, rim > half || corner > 0 ? 0
                : ring > face ? d.Y > d.X ? 6 : 1
                : ring > face - 1 ? front.Y > front.X ? 7 : 3
                : (int)((face - ring) / stepWidth) % 2 == 1 ? front.Y > front.X ? 2 : 4 : 3);
        }
    }

    /// <summary>Loose salt between two columns of pixels.</summary>
    /// <param name="tall">Pixels up to its highest places, about.</param>
    /// <param name="crest">The step of the tones that its upper edge has.</param>
    public static void Drift(Canvas c, int from, int to, float tall, BossTones stuff, int crest)
    {
        // It rises from nothing at both ends.
        float High(int x) =>
            Math.Min(Math.Min(x - from + 1, to - x) * .025f, .125f + Noise.At(x * .11f) * .5f + .375f * Noise.At(x * .03f))
                * tall;
        // Below the bright edge lie slanting strips. The dark ones end on the ground where the drift gets lower.
        for (int x = from; x < to; x++)
            for (int y = 0; y <= High(x); y++)
                stuff.Dot(c, x, y, crest - (y + 1 > High(x) ? 0 : High(x + y) < High(x + y - 1) || y == 0 ? 3 : 1));
    }

    /// <summary>A gunner, one of the robots, grown into a crystal "along" pixels from its root. His eye still shines.</summary>
    public static void Prisoner(Canvas c, SaltPrism prism, float along, bool headDown)
    {
        var (sheet, at) = (Robots.GunnerFire, prism.Root + prism.Axis * along);
        for (int i = 0; i < 60 * 60; i++)
        {
            Vector2 off = V(i % 60 - 30, i / 60 - 30), p = at + off, within = prism.ToLocal(p) - prism.ToLocal(at);
            if (!prism.Has(p + V(2, 0)) || !prism.Has(p - V(2, 0))) continue;
            // The crystal is brighter around him.
            if ((within / V(19, 28)).Length() < .8f + Noise.At(off.X * .4f) * .3f) c.Brighten((int)p.X, (int)p.Y, by: 1);

            // The pixel of the gunner's sheet, whose middle lies 3 pixels ahead of his foot and in row 17.
            var cell = within * V(prism.MirrorSign, 1) * (headDown ? -1 : 1) + V(sheet.Foot.X + 3, 17);
            if (cell.X < 0 || cell.Y < 0 || cell.X >= sheet.Width || cell.Y >= sheet.Height) continue;
            if (sheet[1].Cell((int)cell.X, (int)cell.Y, out int tone) is not { } ramp) continue;
            // Only his eye is bright blue.
            if (ramp[tone] is { B: > 200, R: < 170 }) c.Dot(p.X, p.Y, Ramp.Cyan, Tone.Base);
            else DarkCrystal.Dot(c, p.X, p.Y, ramp[tone].G > 190 ? 5 : ramp[tone].G > 80 ? 2 : 1);
        }
    }
}
