using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// Clouds of gas that burst out of the tree as it sets its oxygen free. The game tints them. They don't fade: the last frames are
/// eaten away from the rim.
/// </summary>
static class HeartClouds
{
    /// <summary>A frame for each stage, from the whole cloud to its last flakes.</summary>
    const int Stages = 5;

    /// <summary>Radii of the clouds in pixels. The game has the number of them as Oxygen.SIZES.</summary>
    static readonly int[] sizes = [5, 6, 8, 10, 12, 15, 19, 24, 30, 37, 46, 58];

    /// <summary>Balls that make up a cloud: place and radius, in radii of the cloud, from the back to the front.</summary>
    static readonly Vector3[] balls =
    [
        new(0, .1f, .62f), new(-.42f, .3f, .36f), new(.1f, .44f, .42f), new(.5f, .24f, .36f), new(-.72f, -.02f, .28f),
        new(.78f, -.06f, .24f), new(-.2f, .1f, .4f), new(.3f, .02f, .42f), new(-.46f, -.2f, .36f), new(.54f, -.26f, .3f),
        new(.06f, -.28f, .38f),
    ];

    public static readonly Sheet[] Sheets = [.. sizes.Select((r, i) => Of(i, r))];

    static Sheet Of(int size, int r) => new("oxygen_cloud_" + size, 2 * r + 4, 2 * r, Stages, foot: (r + 2, r),
        (c, stage) => Paint(c, r, stage / (float)Stages), outlined: false);

    /// <param name="eaten">Share of the cloud that is gone.</param>
    static void Paint(Canvas c, int r, float eaten)
    {
        for (int y = -r; y < r; y++)
            for (int x = -r - 2; x < r + 2; x++)
            {
                var at = V(x + .5f, y + .5f) / r;
                float deep = 0;
                int tone = -1;
                foreach (var ball in balls)
                {
                    var off = at - V(ball.X, ball.Y);
                    if (off.Length() >= ball.Z) continue;
                    deep = Math.Max(deep, 1 - off.LengthSquared() / (ball.Z * ball.Z));
                    tone = ToneOf(off, ball.Z, 1f / r, at.Y);
                }
                float flake = Noise.At(x * .3f + 50, y * .3f + 50, seed: 310);
                if (tone >= 0 && .6f * deep + .6f * flake >= 1.25f * eaten) c.Dot(x, y, HeartRamps.Cloud, tone);
            }
    }

    /// <summary>The edge towards the light is bright and two pixels wide; the cloud's underside is dark.</summary>
    /// <param name="off">Place on a ball; <paramref name="r"/> is its radius. Both as shares of the cloud's.</param>
    /// <param name="high">Height in the whole cloud.</param>
    static int ToneOf(Vector2 off, float r, float pixel, float high)
    {
        if ((off + V(-pixel, 2 * pixel)).Length() >= r) return Tone.High;
        if ((off + V(-.08f - pixel, .16f + pixel)).Length() >= r) return Tone.Lit;
        return high < -.22f ? Tone.Shadow : Tone.Base;
    }
}
