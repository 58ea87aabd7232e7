using System.Runtime.InteropServices;

namespace Tarnwel;

// The robots ride the disk as flat pictures, darker behind the axis and blurred by speed, until they dissolve.
public partial class Centrifuge
{
    /// <summary>Number of faint copies that trail each rider along the rim, and blur it.</summary>
    const int GHOSTS = 6;

    /// <summary>Seconds by which each copy lags behind the one before.</summary>
    const float GHOST_LAG = 0.012f;

    /// <summary>Brightness of a rider behind the axis.</summary>
    const float BACK_DIM = 0.62f;

    /// <summary>Speed of the disk, in radians per second, at which riders begin to blur.</summary>
    const float W_BLUR = 7;

    internal partial class Bay
    {
        /// <summary>The robot's flat picture on the disk, and the faint copies that trail it.</summary>
        public readonly SpriteRenderer Rider;
        public readonly SpriteRenderer[] Ghosts = new SpriteRenderer[GHOSTS];

        /// <summary>The picture's pixels that become atoms, in the order in which they do.</summary>
        public readonly List<(Vector2 At, Color Color)> Grains = [];

        /// <summary>Number of grains that have become atoms.</summary>
        public int Spawned;

        /// <summary>How far the rider has dissolved, 0 to 1.</summary>
        public float Fade;

        public void Show(Sprite picture)
        {
            Rider.Sprite = picture;
            foreach (var ghost in Ghosts) (ghost.Sprite, ghost.Enabled) = (picture, false);
        }
    }

    /// <summary>How blurred the riders are, from 0 to 1.</summary>
    float Blur => Maths.Clamp01((omega - W_BLUR) / (WMAX - W_BLUR));
    float AngleOf(Bay b) => b.S < 0 ? theta + Maths.PI : theta;

    /// <summary>
    /// Brightness at this angle of the disk, from "dim" at the back to 1 at the front, where the sine is positive.
    /// </summary>
    static float Depth(float angle, float dim) => Maths.Lerp(dim, 1, Ease.Smooth(Maths.Sin(angle) * 0.5f + 0.5f));

    /// <summary>Replaces the robot by a picture that can be dissolved.</summary>
    void Snap(Bay b)
    {
        if (!b.Who.Lives()) return;
        const int SNAP = RobotPicture.SNAP;
        var picture = new RobotPicture(b.Who);
        b.Show(picture.Sprite);
        var pixels = picture.Pixels;
        // Every other pixel, as on a chessboard, becomes an atom.
        for (int i = 0; i < pixels.Length; i++)
            if (PartPicture.Inked(pixels[i]) && (i / SNAP + i % SNAP) % 2 == 0)
                b.Grains.Add((new(i % SNAP - SNAP / 2, i / SNAP), pixels[i]));
        new Random(b.S < 0 ? 11 : 23).Shuffle(CollectionsMarshal.AsSpan(b.Grains));
        Ride(b);
    }

    void Ride(Bay b)
    {
        if (!b.Who.Lives())
        {
            b.Show(null);
            return;
        }

        // Heights of the glass's lower edge between which it comes down over the riders. Only under it are those at the back
        // darker.
        const float GLASS_OVER = 63, GLASS_AROUND = 27;
        float underGlass = Ease.Smooth((GLASS_OVER - glassY) / (GLASS_OVER - GLASS_AROUND));
        float angle = AngleOf(b), left = 1 - b.Fade;
        Seat(b.Rider, angle, Maths.Lerp(1, Depth(angle, BACK_DIM), underGlass), left * (1 - 0.6f * Blur), rank: 1);
        for (int i = 0; i < GHOSTS; i++)
        {
            float behind = angle - omega * (i + 1) * GHOST_LAG;
            b.Ghosts[i].Enabled = Blur > 0.01f;
            Seat(b.Ghosts[i], behind, Depth(behind, BACK_DIM), left * 0.45f * Blur * (GHOSTS - i) / GHOSTS, rank: 2);
        }
    }

    /// <summary>Places a rider's layer on the disk's rim, and colours it.</summary>
    /// <param name="rank">Place among the layers of the robots on this side of the axis; a higher one lies in front.</param>
    void Seat(SpriteRenderer layer, float angle, float light, float alpha, int rank)
    {
        layer.Order = Band + (Maths.Sin(angle) >= 0 ? O_ROBOT_F : O_ROBOT_B) + rank;
        layer.Color = new(light, light, light, alpha);
        Place(layer, CX + RIM * Maths.Cos(angle), FLOOR);
    }

    void Dissolve(Bay b, float share)
    {
        b.Fade = share;
        for (int due = Maths.RoundInt(b.Grains.Count * share); b.Spawned < due; b.Spawned++)
        {
            var (at, color) = b.Grains[b.Spawned];
            // Atoms are placed from the axis, pictures from the workshop's middle.
            Spawn(at + new Vector2(RIM * Maths.Cos(AngleOf(b)), FLOOR), inFront: Maths.Sin(AngleOf(b)) >= 0, color);
        }
    }

    /// <summary>Removes the dissolved robot, and frees its bay.</summary>
    void Burst(Bay b)
    {
        b.UseUp();
        b.Show(null);
        b.Grains.Clear();
        (b.Spawned, b.Fade) = (0, 0);
        b.Go(BayStage.Idle);
    }
}
