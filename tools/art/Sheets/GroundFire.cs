namespace Tarnwel.Art;

/// <summary>Tongues of flame on the ground: each licks upward in a loop, and has frames in which it goes out.</summary>
static class GroundFire
{
    /// <summary>Frames of a burning flame's loop.</summary>
    const int Frames = 12;

    /// <summary>Frames in which a flame goes out.</summary>
    const int FadeFrames = 6;

    /// <summary>Colours of a flame, from the hottest to the coldest.</summary>
    static readonly (Ramp Ramp, int Tone)[] heat =
        [(Ramp.Amber, 5), (Ramp.Amber, 4), (Ramp.Amber, 3), (Ramp.Amber, 2), (Ramp.Alarm, 3), (Ramp.WindowLight, 2), (Ramp.Alarm, 1)];

    public static readonly Sheet[] Sheets =
    [
        .. Tongue("wreck_fire_small", half: 5, high: 13, phase: .3f), .. Tongue("wreck_fire_mid", half: 7, high: 22, phase: 2.1f),
        .. Tongue("wreck_fire_big", half: 9, high: 33, phase: 4.4f),
    ];

    /// <param name="half">Half the flame's width.</param>
    /// <param name="phase">Radians by which its loop is ahead, so that flames side by side differ.</param>
    static Sheet[] Tongue(string name, float half, float high, float phase)
    {
        int width = (int)(2 * half) + 8, height = (int)(high * 1.2f) + 2;
        Sheet Strip(string called, int frames, Func<int, float> left) => new(called, width, height, frames, foot: (width / 2, 0),
            (c, i) => Lick(c, half, high, turn: phase + MathF.Tau * i / Frames, left(i)), outlined: false);
        return [Strip(name, Frames, _ => 1), Strip(name + "_fade", FadeFrames, i => 1 - (i + 1f) / (FadeFrames + 1))];
    }

    /// <param name="turn">How far the flame's loop has come, in radians.</param>
    /// <param name="left">The share of the flame that still burns.</param>
    static void Lick(Canvas c, float half, float high, float turn, float left)
    {
        float top = high * left * (1 + .12f * MathF.Sin(turn));
        for (int y = 0; y < c.Height; y++)
            for (int x = -c.Width / 2; x < c.Width / 2; x++)
            {
                float up = (y + .5f) / top;
                if (up >= 1) continue;
                // The tip lags behind the foot, so the bends seem to climb.
                float sway = half * .45f * up * MathF.Sin(turn - 4.5f * up),
                    bulge = 1 + .22f * MathF.Sin(2 * turn - 9 * up + (x < 0 ? 1.4f : 0));
                float wide = half * (.4f + .6f * left) * bulge * MathF.Pow(1 - up, .75f) * (.72f + 1.1f * up * (1 - up));
                float off = MathF.Abs(x + .5f - sway) / MathF.Max(.6f, wide);
                if (off > 1) continue;
                float cold = .62f * up + .5f * off * off + .25f * (1 - left);
                var (ramp, tone) = heat[Math.Clamp((int)(cold * heat.Length), 0, heat.Length - 1)];
                c.Dot(x, y, ramp, tone);
            }
    }
}
