namespace Tarnwel;

// The next backpack, cut into the three parts that the cells print. Cover and core have a halo.
public partial class PackWorkshop
{
    /// <summary>Numbers of the three parts.</summary>
    const int RIM = 0, COVER = 1, CORE = 2;

    /// <summary>
    /// Pixels that the halos' pictures have on each side of the core, and of the cover. The opacities in HaloAlpha are made for
    /// these widths.
    /// </summary>
    const int HALO = 2, COVER_GLOW = 6;

    static readonly string[] PARTS = ["rim", "cover", "core"];

    readonly SpriteRenderer[] parts = new SpriteRenderer[CELLS], halo = new SpriteRenderer[CELLS];

    /// <summary>Pictures of the parts, each as large as the whole backpack's, and of their halos.</summary>
    readonly Texture[] partTex = new Texture[CELLS], haloTex = new Texture[CELLS];

    /// <summary>Box around each part's pixels in its picture.</summary>
    readonly RectInt[] partBox = new RectInt[CELLS];

    /// <summary>Pixels by which the picture of each part's halo is larger than that box on each side.</summary>
    readonly int[] haloPad = [0, COVER_GLOW, HALO];

    /// <summary>Sprites that show only the lowest rows of a texture, by texture and number of rows.</summary>
    readonly Dictionary<(Texture, int), Sprite> reveal = [];

    /// <summary>The finished backpack, which the arm carries to the hero.</summary>
    SpriteRenderer whole;
    Texture wholeTex;
    RectInt wholeBox;

    void PrepareParts(PackShape shape)
    {
        next = shape;
        var source = new SceneObject("pack_source", Object);
        var pack = new Backpack(source, shape, sortOrder: 0, seed: 0);
        for (int i = 0; i < CELLS; i++)
        {
            partTex[i] = pack.PartTexture(PARTS[i]);
            partBox[i] = Bounds(partTex[i]);
            parts[i] = PartRenderer("part_" + PARTS[i], partTex[i], partBox[i]);
        }
        BuildHalo(COVER);
        BuildHalo(CORE);
        wholeTex = pack.Picture();
        wholeBox = Bounds(wholeTex);
        whole = PartRenderer("pack_whole", wholeTex, wholeBox);
        pack.Destroy();
        source.Discard();
    }

    /// <summary>The smallest box around all pixels that aren't empty.</summary>
    static RectInt Bounds(Texture tex)
    {
        int left = tex.Width, low = tex.Height, right = -1, top = -1;
        for (int y = 0; y < tex.Height; y++)
            for (int x = 0; x < tex.Width; x++)
                if (tex[x, y].A != 0) (left, low, right, top) = (Math.Min(left, x), Math.Min(low, y), Math.Max(right, x), y);
        return right < 0 ? new(0, 0, 1, 1) : new(left, low, right - left + 1, top - low + 1);
    }

    SpriteRenderer PartRenderer(string name, Texture tex, RectInt box)
    {
        OwnedAssets.Hold(Object, tex);
        return Object.AddSprite(name, World.LitMaterial, Band + L_PARTS, LowerRows(tex, box, box.H), shown: false);
    }

    /// <summary>A sprite of a part's lowest rows.</summary>
    Sprite Reveal(int i, int rows) => LowerRows(partTex[i], partBox[i], rows);

    Sprite LowerRows(Texture tex, RectInt box, int rows)
    {
        rows = Math.Clamp(rows, 1, box.H);
        if (reveal.TryGetValue((tex, rows), out var sprite)) return sprite;
        sprite = reveal[(tex, rows)] = new(tex, new(box.X, box.Y, box.W, rows), default);
        OwnedAssets.Hold(Object, sprite);
        return sprite;
    }

    void BuildHalo(int i)
    {
        var (box, pad) = (partBox[i], haloPad[i]);
        haloTex[i] = Texture.Painted(PARTS[i] + "_halo", box.W + 2 * pad, box.H + 2 * pad,
            (x, y) => new Color32(255, 255, 255) with { A = HaloAlpha(i, x + box.X - pad, y + box.Y - pad) });
        OwnedAssets.Hold(Object, haloTex[i]);
        var unlit = World.UnlitMaterial;
        halo[i] = parts[i].Object.AddSprite(PARTS[i] + "_halo", unlit, at: new(-pad), shown: false);
    }

    /// <summary>
    /// Opacity of a halo at a pixel, from 0 to 255: round and soft around the cover, square and hard around the core.
    /// </summary>
    byte HaloAlpha(int i, int x, int y)
    {
        var (tex, pad) = (partTex[i], haloPad[i]);
        float nearest = float.MaxValue;
        for (int row = Math.Max(0, y - pad); row <= Math.Min(tex.Height - 1, y + pad); row++)
            for (int column = Math.Max(0, x - pad); column <= Math.Min(tex.Width - 1, x + pad); column++)
            {
                if (tex[column, row].A == 0) continue;
                var way = Vector2.Abs(new(column - x, row - y));
                nearest = Math.Min(nearest, i == COVER ? way.Length() : Math.Max(way.X, way.Y));
            }
        if (i == CORE) return nearest switch { 0 or > HALO => 0, 1 => 255, _ => 100 };
        return nearest switch { 0 => 0, <= 1.5f => 85, <= 2.5f => 65, <= 3.5f => 45, <= 4.5f => 26, <= 5.5f => 10, _ => 0 };
    }

    void PaintHalo()
    {
        ShowHalo(COVER, State != Phase.Handing, Band + L_LAMPS, WORK_HI, 0.12f + 0.04f * Pulse(hz: 0.7f));
        ShowHalo(CORE, wanted: true, parts[CORE].Order - 1, ENERGY, 0.6f + 0.4f * Pulse(0.7f));
    }

    /// <summary>Shows or hides a part's halo, which grows upwards with the printed rows.</summary>
    void ShowHalo(int i, bool wanted, int order, Color color, float alpha)
    {
        halo[i].Enabled = wanted && parts[i].Enabled;
        if (!halo[i].Enabled) return;
        var tex = haloTex[i];
        int rows = Maths.RoundInt(parts[i].Sprite.Rect.H);
        halo[i].Sprite = LowerRows(tex, new(0, 0, tex.Width, tex.Height), rows < partBox[i].H ? rows + haloPad[i] : tex.Height);
        (halo[i].Order, halo[i].Color) = (order, color.WithAlpha(alpha * parts[i].Color.A));
    }
}
