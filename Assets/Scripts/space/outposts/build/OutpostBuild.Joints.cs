namespace Tarnwel;

// The picture of all joints of a new outpost, which glow and cool down.
public partial class OutpostBuild
{
    /// <summary>Lengths in pixels of the lines that are welded, and how far such a line may stray from a straight one.</summary>
    const float WELD_LEAST = 6, WELD_MOST = 34, WELD_STRAY = 4;

    /// <summary>Half the width of a weld in pixels, and pixels by which it is longer than its joint on each side.</summary>
    const float WELD_HALF = 3, WELD_OVER = 1;

    /// <summary>One in this number of welds drips, and the drop's length in pixels.</summary>
    const int DRIP_EVERY = 3, DRIP = 6;

    /// <summary>The box that holds all parts: its lower left corner, in pixels from the outpost's place, and its size.</summary>
    const int SITE_X = -240, SITE_Y = -16, SITE_W = 480, SITE_H = 180;

    /// <summary>Seconds in which the joints cool down. They glow on while the drones look the work over.</summary>
    const float COOLING = SEAMS + INSPECT;

    /// <summary>Colours of the joints as they cool, and shares of the time at which each begins.</summary>
    static readonly (float From, Color Tint)[] HEAT =
    [
        (0, Color.White), (0.3f, new Color32(255, 214, 150)), (0.5f, new Color32(255, 150, 90)), (0.7f, new Color32(214, 84, 56)),
        (0.85f, new Color32(140, 44, 44)),
    ];

    /// <summary>Colours of a weld from its middle outwards.</summary>
    static readonly Color32[] GLOW = [new(255, 252, 228), new(255, 224, 112), new(255, 150, 48), new(206, 62, 36)];

    /// <summary>Middles of all welds, in the world.</summary>
    readonly List<Vector2> welds = [];

    SpriteRenderer joints;

    /// <summary>Paints a weld across each place where two parts of the outpost meet in a straight line.</summary>
    void MakeJoints()
    {
        var parts = new List<(Sprite Picture, Vector2 At)>();
        foreach (string sheet in GROWN) parts.Add((Tex.One(sheet), default));
        foreach (var job in jobs) parts.Add((job.Picture, job.Target - job.Geo.Base - op.Pos));

        // The number of the part that is seen at each pixel; 0 for none.
        var owner = new byte[SITE_W * SITE_H];
        for (int i = 0; i < parts.Count; i++)
        {
            if (parts[i].Picture == null) continue;
            var corner = parts[i].At - parts[i].Picture.PivotPixels;
            int left = Maths.RoundInt(corner.X) - SITE_X, low = Maths.RoundInt(corner.Y) - SITE_Y;
            var pixels = Tex.Pixels(parts[i].Picture, out int w, out _);
            for (int k = 0; k < pixels.Length; k++)
                if (pixels[k].A > 0 && left + k % w is >= 0 and < SITE_W and var x && low + k / w is >= 0 and < SITE_H and var y)
                    owner[y * SITE_W + x] = (byte)(i + 1);
        }
        var glow = new Color32[owner.Length];
        var border = new int[owner.Length];
        for (int k = 0; k < owner.Length - SITE_W; k++) border[k] = Border(owner, k);
        var line = new List<Vector2>();
        for (int k = 0; k < border.Length; k++)
            if (border[k] != 0)
            {
                line.Clear();
                Follow(border, k, line);
                Weld(glow, line);
            }
        var sprite = Sprite.Painted("joints", SITE_W, SITE_H, Vector2.Zero, glow);
        joints = Object.AddSprite("joints", World.UnlitMaterial, op.Band + Outpost.O_FX, sprite);
        joints.Object.Position = op.Pos + new Vector2(SITE_X, SITE_Y);
        OwnedAssets.Hold(joints.Object, sprite, sprite.Texture);
    }

    /// <summary>
    /// Returns a number for the two parts that are joined to the right of a pixel or above it; 0 if none are. Buildings aren't
    /// joined to each other or to the portal; they only stand in front of them.
    /// </summary>
    int Border(byte[] owner, int at)
    {
        foreach (int near in (ReadOnlySpan<int>)[at + 1, at + SITE_W])
        {
            var (low, high) = (Math.Min(owner[at], owner[near]), Math.Max(owner[at], owner[near]));
            if (low != 0 && low != high && high > GROWN.Length && jobs[high - GROWN.Length - 1].Chain == low > GROWN.Length)
                return low << 8 | high;
        }
        return 0;
    }

    /// <summary>Takes a connected line out of the borders, and lists its pixels.</summary>
    static void Follow(int[] border, int at, List<Vector2> line)
    {
        int parts = border[at];
        border[at] = 0;
        line.Add(new(at % SITE_W, at / SITE_W));
        for (int y = -2; y <= 2; y++)
            for (int x = -2; x <= 2; x++)
                if (at + y * SITE_W + x is >= 0 and var near && near < border.Length && border[near] == parts)
                    Follow(border, near, line);
    }

    /// <summary>Paints a weld along a line if that is straight and not too long.</summary>
    void Weld(Color32[] glow, List<Vector2> line)
    {
        Vector2 middle = default, spread = default;
        float both = 0;
        foreach (var at in line) middle += at / line.Count;
        foreach (var at in line)
        {
            var off = at - middle;
            (spread, both) = (spread + off * off, both + off.X * off.Y);
        }
        var way = Maths.Direction(Maths.Atan2(2 * both, spread.X - spread.Y) / 2);
        var aside = new Vector2(-way.Y, way.X);
        float half = line.Max(at => Math.Abs(Vector2.Dot(at - middle, way)));
        float stray = line.Max(at => Math.Abs(Vector2.Dot(at - middle, aside)));
        if (2 * half is < WELD_LEAST or > WELD_MOST || stray > WELD_STRAY) return;

        half += WELD_OVER;
        int reach = Maths.CeilInt(half + WELD_HALF);
        for (int y = -reach; y <= reach; y++)
            for (int x = -reach; x <= reach; x++)
            {
                var off = Maths.Round(middle) + new Vector2(x, y) - middle;
                float along = Math.Abs(Vector2.Dot(off, way)) / half, far = Math.Abs(Vector2.Dot(off, aside));
                // It is hottest in its middle.
                if (along <= 1 && far <= WELD_HALF) Heat(x, y, (int)(far + 1.4f * along * along));
            }
        if (welds.Count % DRIP_EVERY == 0)
            for (int y = 0; y < DRIP; y++)
                for (int x = 0; x < 2; x++) Heat(x, -y - (int)WELD_HALF, y / 2 + 1);
        welds.Add(op.Pos + new Vector2(SITE_X, SITE_Y) + middle);

        void Heat(int x, int y, int cooled)
        {
            int k = (Maths.RoundInt(middle.Y) + y) * SITE_W + Maths.RoundInt(middle.X) + x;
            if (k >= 0 && k < glow.Length) glow[k] = GLOW[Math.Min(cooled, GLOW.Length - 1)];
        }
    }

    /// <summary>Lets the joints cool down.</summary>
    /// <param name="since">Seconds since they began to glow.</param>
    void CoolJoints(float since)
    {
        float k = since / COOLING;
        joints.Enabled = k < 1;
        foreach (var (from, tint) in HEAT)
            if (k >= from) joints.Color = tint;
    }
}
