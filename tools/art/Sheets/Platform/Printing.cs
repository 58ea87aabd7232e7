namespace Tarnwel.Art;

/// <summary>A thing that the platform prints from the bottom up: whole below a bright beam, a dotted ghost above it.</summary>
static class Printing
{
    /// <summary>Pixels that the printed thing stands above the foot point.</summary>
    const int Pad = 3;

    /// <param name="t">How far the print has come, 0 to 1.</param>
    /// <param name="tall">Height at which the print ends.</param>
    /// <param name="beam">Whether the beam and the ghost are painted too. Of things printed together, one has them.</param>
    public static void Paint(Canvas c, Sheet thing, float t, int tall, bool beam = true)
    {
        // The row in which the beam is: it runs from below the thing to above its end.
        int level = (int)(t * (tall + 4)) - 2;
        for (int row = 0; row < thing.Height; row++)
            for (int column = 0; column < thing.Width; column++)
            {
                if (thing[0].Cell(column, row, out int tone) is not { } ramp) continue;
                int x = column - thing.Foot.X, y = row - thing.Foot.Y;
                if (y < level - 1 || t >= 1) c.Dot(x, y + Pad, ramp, tone);
                else if (y <= level) c.Dot(x, y + Pad, Ramp.Energy, y == level ? Tone.High : Tone.Lit);
                // The ghost: a dotted outline, and dots 4 pixels apart within it.
                else if (beam && (tone == Tone.Outline ? (x + y) % 2 == 0 : x % 4 == 0 && y % 4 == 0))
                    c.Dot(x, y + Pad, Ramp.Energy, Tone.Base);
            }
        if (!beam || t >= 1) return;
        for (int x = -thing.Foot.X + 1; x < thing.Width - thing.Foot.X - 1; x++)
            c.Dot(x, level + Pad, Ramp.Energy, Noise.Hash(x, level) > .5f ? Tone.High : Tone.Lit);
    }
}
