namespace Tarnwel;

// Things that lie among the backpack's grains of energy, such as computer parts.
public sealed partial class Backpack
{
    /// <summary>Kind of the memory plank, which seems to breathe: its frame in the sheet "pack_cpu".</summary>
    public const int BREATH_KIND = 7;

    /// <summary>Alpha, out of 255, below which a pixel doesn't belong to a part.</summary>
    const int FAINT = 8;

    /// <summary>A sheet whose pixels are at hand.</summary>
    sealed class PartSheet(string name)
    {
        Color32[] pixels;
        RectInt[] boxes;

        /// <summary>A frame for each kind of part, or the frames of the breathing plank; null while the sheet is missing.</summary>
        public Sprite[] Frames
        {
            get
            {
                if (field == null && Tex.Maybe(name) is { Length: > 0 } frames)
                {
                    field = frames;
                    pixels = Tex.Sheet(frames[0].Texture);
                }
                return field;
            }
        }

        public bool Readable => Frames != null && pixels != null;

        public Color32 At(Sprite frame, int x, int y) =>
            pixels[(int)frame.Rect.X + x + ((int)frame.Rect.Y + y) * frame.Texture.Width];

        public RectInt Box(int kind)
        {
            if (!Readable || kind < 0 || kind >= Frames.Length) return default;
            boxes ??= Array.ConvertAll(Frames, Opaque);
            return boxes[kind];
        }

        RectInt Opaque(Sprite frame)
        {
            int left = int.MaxValue, right = -1, bottom = int.MaxValue, top = -1;
            for (int y = 0; y < (int)frame.Rect.H; y++)
                for (int x = 0; x < (int)frame.Rect.W; x++)
                {
                    if (At(frame, x, y).A < FAINT) continue;
                    (left, right) = (Math.Min(left, x), Math.Max(right, x));
                    (bottom, top) = (Math.Min(bottom, y), Math.Max(top, y));
                }
            return right < 0 ? default : new(left, bottom, right - left + 1, top - bottom + 1);
        }
    }

    [Lasting(Because.ASSET)]
    static readonly PartSheet parts = new("pack_cpu"), breath = new("pack_cpu_breath");

    public static Sprite[] PartFrames() => parts.Frames;
    public static int PartKinds => parts.Frames?.Length ?? 0;
    public static Sprite PartSprite(int kind) => kind >= 0 && kind < PartKinds ? parts.Frames[kind] : null;
    public static RectInt PartBox(int kind) => parts.Box(kind);

    /// <summary>Returns the memory plank's picture as it breathes, also while the game is paused.</summary>
    public static Sprite BreathFrame() =>
        breath.Readable ? breath.Frames[(int)(Time.RealNow / MemoryPlank.BREATH_FRAME) % breath.Frames.Length] : null;
    public static Sprite BreathIcon() => BreathFrame() ?? PartSprite(BREATH_KIND);

    /// <summary>Returns the number of parts of a kind that aren't on their way out.</summary>
    public int PartCount(int kind)
    {
        int n = 0;
        foreach (var g in Sim.Parts)
            if (g.Part == kind && !g.Leaving) n++;
        return n;
    }

    public bool HasRoomFor(int kind) => PartBox(kind) is { W: > 0 } box && Sim.PartSpot(new Vector2(box.W, box.H) / 2) != null;

    /// <summary>Adds a part; returns false when it doesn't fit.</summary>
    public bool AddPart(int kind) => AddPartGrain(kind) != null;

    public PackSim.Grain AddPartGrain(int kind)
    {
        var box = PartBox(kind);
        var g = box.W > 0 ? Sim.AddPart(kind, new(box.W, box.H)) : null;
        if (g != null) (used, partShakes) = (true, 0);
        return g;
    }

    public bool RemovePart(int kind) => Use(Sim.RemovePart(kind));

    public void ClearParts() => Sim.ClearParts();

    /// <summary>Sends a part of a kind on its way out, and returns it, or null. It stays until DropPartGrain.</summary>
    public PackSim.Grain TakePartGrain(int kind)
    {
        var g = Sim.LastPart(kind);
        if (g == null) return null;
        g.Leaving = used = true;
        if (kind == BREATH_KIND) Sfx.At("plank_give", Corner.X);
        return g;
    }

    public void DropPartGrain(PackSim.Grain g) => Use(Sim.RemoveGrain(g));

    /// <summary>Marks the backpack as used if something was really done, which opens its cover; returns whether it was.</summary>
    bool Use(bool done)
    {
        used |= done;
        return done;
    }

    void DrawParts()
    {
        if (Sim.Parts.Count == 0 || !parts.Readable) return;
        var plank = BreathFrame();
        foreach (var g in Sim.Parts)
        {
            if (PartSprite(g.Part) is not { } frame) continue;
            if (g.Part == BREATH_KIND && plank != null) DrawPart(g, breath, plank);
            else DrawPart(g, parts, frame);
        }
    }

    /// <summary>
    /// Draws a part unmirrored, whichever way the backpack faces. A breathing plank has the box of the plank among the parts.
    /// </summary>
    void DrawPart(PackSim.Grain g, PartSheet sheet, Sprite frame)
    {
        var box = PartBox(g.Part);
        g.DrawX = Kept(g.DrawX, g.P.X - g.Half.X);
        g.DrawY = Kept(g.DrawY, g.P.Y - g.Half.Y);
        for (int r = 0; r < box.H; r++)
            for (int c = 0; c < box.W; c++)
            {
                var px = sheet.At(frame, box.X + (facing < 0 ? box.W - 1 - c : c), box.Y + r);
                if (px.A < FAINT || g.Reveal < 1 && g.Reveal < Threshold(g.Id, c, r)) continue;
                (int i, int j) = (g.DrawX + c, g.DrawY + r);
                if (!IsCavity(i, j) || PackSim.Separate && Taken(i, j)) continue;
                if (!PackSim.Separate) taken[i + j * pw] = true;
                Put(core.Buf, i, j, px);
            }
    }

    /// <summary>
    /// Progress (0 to 1) at which a pixel of an arriving part appears. It depends only on the pixel and the part.
    /// </summary>
    static float Threshold(int id, int c, int r) => ((r * 159 ^ id * 951 ^ c * 93) & 1023) / 1023f;
}
