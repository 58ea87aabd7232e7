namespace Tarnwel;

// When overgrowth is cleared away, each of its pixels falls off as a leaf of the same colour.
public partial class Plinth
{
    /// <summary>Maximum number of leaves at a time.</summary>
    const int LEAF_MAX = 400;

    /// <summary>
    /// LEAF_TERM: greatest speed of a falling leaf, in pixels per second. LEAF_DRAG: how quickly the leaf gets there, per second.
    /// </summary>
    const float LEAF_TERM = 26, LEAF_DRAG = 3;

    /// <summary>Seconds for which a leaf lies before it vanishes, and within which all of them let go.</summary>
    const float LEAF_REST = 0.25f, LEAF_SPREAD = 0.35f;

    /// <summary>Height at which a leaf vanishes that falls in front of the ruin: just below the ground.</summary>
    const float VANISH_Y = -3;

    struct Leaf
    {
        /// <summary>Pixels from the plinth's foot.</summary>
        public Vector2 At;

        /// <summary>Pixels per second downwards.</summary>
        public float Speed;

        /// <summary>Wait: seconds until the leaf lets go. T: seconds that it has fallen. Rest: seconds that it has lain.</summary>
        public float Wait, T, Rest;

        /// <summary>Height at which the leaf comes to rest or vanishes.</summary>
        public float Floor;
        public bool Sways;

        /// <summary>Phase of its swaying.</summary>
        public float Phase;
        public Color32 Tint;
    }

    [Lasting(Because.CACHE)] static int[] ruinTop;

    /// <summary>Pixels of the overgrowth's sheet.</summary>
    [Lasting(Because.CACHE)] static Color32[] overPx;

    readonly List<Leaf> leaves = new(64);

    /// <summary>Returns one pixel of a frame of a sheet, counted from the frame's lower left corner.</summary>
    static Color32 PixelOf(Sprite frame, Color32[] sheet, int x, int y) =>
        sheet[(Maths.RoundInt(frame.Rect.Y) + y) * frame.Texture.Width + Maths.RoundInt(frame.Rect.X) + x];

    /// <summary>Height of the ruin in each column, in pixels.</summary>
    int[] RuinTop
    {
        get
        {
            if (ruinTop != null || !ruinSprite.Lives() || Tex.Sheet(ruinSprite.Texture) is not { } sheet) return ruinTop;
            ruinTop = new int[Maths.RoundInt(ruinSprite.Rect.W)];
            for (int x = 0; x < ruinTop.Length; x++)
                for (int y = 0; y < ruinSprite.Rect.H; y++)
                    if (PixelOf(ruinSprite, sheet, x, y).A != 0) ruinTop[x] = y + 1;
            return ruinTop;
        }
    }

    int TopAt(int x) => RuinTop is { } top && x >= 0 && x < top.Length ? top[x] : (int)DECK;

    /// <summary>Turns the pixels that are gone between two frames of overgrowth into leaves.</summary>
    void Shed(Sprite before, Sprite now)
    {
        if ((overPx ??= Tex.Sheet(before.Texture)) == null) return;
        int w = Maths.RoundInt(before.Rect.W), h = Maths.RoundInt(before.Rect.H);
        for (int y = 0; y < h; y++)
            for (int x = 0; x < w; x++)
            {
                if (leaves.Count >= LEAF_MAX) return;
                var tint = PixelOf(before, overPx, x, y);
                if (tint.A == 0 || PixelOf(now, overPx, x, y).A != 0) continue;
                int top = TopAt(x);
                leaves.Add(new()
                {
                    At = new(x - w / 2f, y),
                    Speed = Vary(0, 4),
                    Wait = Vary(0, LEAF_SPREAD),
                    Phase = Vary(0, 2 * Maths.PI),
                    Sways = SharedRandom.Chance(0.4f),
                    Tint = tint,
                    Floor = y < top ? VANISH_Y : top,
                });
            }
    }

    void DrawLeaves(float dt)
    {
        // Of a leaf that sways: pixels to each side, and radians per second.
        const float SWAY_WIDTH = 1.2f, SWAY_PACE = 7;
        for (int i = leaves.Count - 1; i >= 0; i--)
        {
            var leaf = leaves[i];
            bool lies = leaf.Wait <= 0 && (leaf.Rest > 0 || leaf.At.Y <= leaf.Floor);
            if (leaf.Wait > 0) leaf.Wait -= dt;
            else if (lies) leaf.Rest += dt;
            else
            {
                leaf.Speed += dt * (LEAF_TERM - leaf.Speed) * LEAF_DRAG;
                leaf.At.Y = Math.Max(leaf.Floor, leaf.At.Y - dt * leaf.Speed);
                leaf.T += dt;
            }
            if (lies && (leaf.Rest > LEAF_REST || leaf.Floor < 0))
            {
                leaves.RemoveAt(i);
                continue;
            }
            leaves[i] = leaf;
            float sway = leaf.Sways ? SWAY_WIDTH * Maths.Sin(leaf.Phase + SWAY_PACE * leaf.T) : 0;
            Color tint = leaf.Tint;
            P.Rect(Pos + leaf.At + new Vector2(sway, 0), Vector2.One, lies ? (tint * 0.8f).WithAlpha(1) : tint, Band + 6);
        }
    }
}
