namespace Tarnwel;

// A line that runs once around a card while the player holds its wipe row, and erases the party when it closes; or around the
// button that rests after an invitation.
public sealed partial class ReleaseMenu
{
    /// <summary>The picture of such a line, and how much of it is drawn.</summary>
    sealed class HoldRing
    {
        public Texture Tex;
        public Color32[] Px;

        /// <summary>Indices of the ring's pixels, clockwise from the middle of the top.</summary>
        public int[] Order;

        /// <summary>How much of the ring the picture shows, 0 to 1; −1 before it is first painted.</summary>
        public float K = -1;
        public Sprite Sprite;
        public Color32 Col = WIPE_LINE;
    }

    static HoldRing NewRing(int w, int h)
    {
        int right = w - 1, low = h - 1;
        // Clockwise from the middle of the top; y counts down.
        (int X, int Y)[] corners =
        [
            (w / 2, 0), (right - CUT, 0), (right, CUT), (right, low - CUT), (right - CUT, low),
            (CUT, low), (0, low - CUT), (0, CUT), (CUT, 0), (w / 2 - 1, 0),
        ];
        var order = new List<int>();
        for (int i = 1; i < corners.Length; i++)
        {
            var (from, to) = (corners[i - 1], corners[i]);
            int steps = Math.Max(Math.Abs(to.X - from.X), Math.Abs(to.Y - from.Y));
            for (int s = 0; s <= steps; s++)
            {
                int x = from.X + Math.Sign(to.X - from.X) * s, y = from.Y + Math.Sign(to.Y - from.Y) * s;
                int index = (low - y) * w + x;
                if (!order.Contains(index)) order.Add(index);
            }
        }
        var sprite = PaintOwned(w, h, static (_, _) => default);
        return new() { Tex = sprite.Texture, Px = new Color32[w * h], Order = [.. order], Sprite = sprite };
    }

    /// <summary>Draws a part of the ring, if it has changed.</summary>
    /// <param name="k">Share of the way around that is drawn, 0 to 1.</param>
    static void RingPaint(HoldRing ring, float k)
    {
        if (Maths.Near(k, ring.K)) return;
        ring.K = k;
        float full = ring.Order.Length * k;
        int whole = (int)full;
        for (int i = 0; i < ring.Order.Length; i++)
        {
            int alpha = i < whole ? 255 : i == whole ? Maths.RoundInt((full - whole) * 255) : 0;
            ring.Px[ring.Order[i]] = ring.Col with { A = (byte)alpha };
        }
        ring.Px.CopyTo(ring.Tex.Pixels);
        ring.Tex.Apply();
    }
}
