using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// Draws large sprites whose material gives each cell, a pixel of the art, a single colour. A cell covers many pixels of the
/// window, so such a sprite is painted small, with one texel per cell, and then enlarged into the view.
/// </summary>
sealed class CellPictures(Skyline skyline)
{
    /// <summary>Pixels that a cell must be wide and high in the view. Smaller ones are cheaper to draw directly.</summary>
    const double LEAST_PIXELS = 1.5;

    /// <summary>Share of the view that a sprite must cover. Smaller ones are cheaper to draw directly.</summary>
    const double LEAST_SHARE = 0.03;

    /// <summary>Width and height of the texture with all small pictures, in texels: at first, and at most.</summary>
    const int FIRST_SIZE = 1024, LARGEST = 8192;

    /// <summary>A rectangle of the world that begins and ends with whole cells.</summary>
    /// <param name="CellW">width of one cell in units of the world</param>
    /// <param name="CellH">height of one cell</param>
    /// <param name="Place">where its small picture lies on the texture, with one texel for each cell</param>
    readonly record struct Area(double Left, double Bottom, double CellW, double CellH, RectInt Place);

    /// <summary>One sprite to be painted. What isn't explained here is as in a <see cref="DrawRun"/>.</summary>
    /// <param name="OntoSky">
    /// whether it is painted onto the picture of a sky, which is there already; it may then be a mesh
    /// </param>
    /// <param name="Late">whether it reads what lies behind it, and so must wait until that is drawn</param>
    readonly record struct Job(
        Material Material, Texture? OwnTexture, MaterialValues? Values, MaterialValues? Extras, bool Smooth, bool Late,
        int First, int Count, Area Area, bool OntoSky = false, MeshRenderer? Mesh = null);

    /// <summary>
    /// Marks runs that show enlarged pictures; nothing is drawn with it. First and Count of such a run tell which of
    /// <see cref="shown"/> they are.
    /// </summary>
    public static readonly Material EnlargedMark = new("EnlargedMark", Shader.Plain);

    static readonly Material readsBoth = new("Together", Shader.OfEngine("Together"));
    static readonly int skyTexture = Shaders.Id("_SkyTex");

    readonly List<Job> jobs = [];
    readonly List<CellStack.Piece> shown = [];
    readonly CellStack stack = new(skyline);

    /// <summary>What can be seen of the sprite that is being taken, in each strip of the view.</summary>
    readonly Skyline.Stretch[] seen = new Skyline.Stretch[Skyline.STRIPS];

    /// <summary>corners: those of all jobs. uncut: one picture's corners, before <see cref="Trim"/> cuts them.</summary>
    readonly Corners corners = new(), uncut = new();
    readonly QuadBuffer buffer = new();

    /// <summary>The texture with all small pictures.</summary>
    RenderTexture? picture;

    /// <summary>Index in <see cref="shown"/> of the last sky's picture. Stars, planets and clouds are painted onto it.</summary>
    int skyPiece;

    /// <summary>Where that sky hangs in the world, and its cells with their small picture.</summary>
    WorldBox skyBox;
    Area skyArea;

    /// <summary>Width and height, in texels, that the texture with all small pictures has from the next view on.</summary>
    int size = FIRST_SIZE;

    /// <summary>Where the next small picture goes, and the height of the row that it stands in.</summary>
    int x, y, row;

    /// <summary>
    /// Value of skyPiece while no sky is shown. It can't be −1, which is the index of the last picture while there are none.
    /// </summary>
    const int NO_SKY = -2;

    /// <summary>Forgets the last view's pictures, and makes the texture if there is none or its size is to change.</summary>
    public void Clear()
    {
        jobs.Clear();
        shown.Clear();
        corners.Clear();
        stack.Clear();
        (x, y, row, skyPiece) = (0, 0, 0, NO_SKY);
        if (picture != null && picture.Width != size) picture.DiscardNow();
        if (!picture.Lives()) picture = new(size, size, PixelKind.Data16) { Name = "cells" };
    }

    /// <summary>Takes a sprite over, if that is worth it. The run then shows the enlarged picture.</summary>
    public bool Take(SpriteRenderer thing, in SpriteLook look, ref DrawRun run, in ViewSnapshot sight)
    {
        var material = run.Material!;
        if (material.Cells == Cells.None || sight.Turned) return false;
        if (!FindGrid(thing, material, out double gridX, out double gridY, out double wide, out double high)) return false;
        if (Math.Min(wide, high) * sight.PixelsPerUnit < LEAST_PIXELS) return false;
        var part = thing.Box.Within(sight.Box);
        if (thing.Box.Within(sight.Whole).Area < sight.Whole.Area * LEAST_SHARE) return false;

        var (left, right) = CellsInView(part.Left, part.Right, thing.Box.Left, thing.Box.Right, gridX, wide);
        var (bottom, top) = CellsInView(part.Bottom, part.Top, thing.Box.Bottom, thing.Box.Top, gridY, high);
        if (right <= left || top <= bottom) return false;

        var mix = material.BlendOf(run.Values);
        bool hill = material.Cells == Cells.Picture && !material.Discards && Skyline.StandsUpright(thing);
        bool overlays = Overlays(mix);
        if (overlays) skyline.Find(thing, hill, seen);

        int first = corners.Count;
        SpriteCorners.Add(corners, thing, look, sight);
        // Cells of the world show fog, rain or haze, alike in front of each hill: one uncut picture serves all of them.
        if (overlays && material.Cells != Cells.World) Trim(first, high, sight);
        var area = new Area(gridX + left * wide, gridY + bottom * high, wide, high, Place: default);
        var job = new Job(
            material, run.OwnTexture, run.Values, run.Extras, run.Smooth, material.ReadsBehind, first, corners.Count - first, area);
        int known = FindEqual(job);
        if (known < 0)
        {
            if (!FindRoom(right - left, top - bottom, out var place)) return false;
            known = jobs.Count;
            jobs.Add(job with { Area = job.Area with { Place = place } });
            if (material.Cells == Cells.Sky) (skyPiece, skyBox, skyArea) = (shown.Count, thing.Box, jobs[known].Area);
        }
        else corners.Drop(job.Count);

        run = run with
        {
            Material = EnlargedMark, OwnTexture = null, Values = null, Extras = null, Smooth = false, Solid = false,
            Mix = overlays ? null : mix, LateJob = job.Late ? known : -1, First = shown.Count, Count = 1,
        };
        part = part.Within(new(gridX + left * wide, gridY + bottom * high, gridX + right * wide, gridY + top * high));
        bool solid = mix == Blend.Replace || Covers(thing, material);
        int stretches = overlays ? stack.Add(seen, hill && thing.Opaque, sight) : -1;
        // Below the height up to which a thing is known to be solid, it needn't be mixed with what is behind.
        double solidTop = overlays && !solid ? Math.Min(Math.Max(thing.SolidBelow, part.Bottom), part.Top) : part.Bottom;
        if (solidTop > part.Bottom) Show(part with { Top = solidTop }, jobs[known].Area, solid: true, stretches, sight);
        if (solidTop < part.Top) Show(part with { Bottom = solidTop }, jobs[known].Area, solid, stretches, sight);
        run.Count = shown.Count - run.First;
        return true;
    }

    /// <summary>
    /// Leaves out what is clear or hidden of a picture that is to be painted. As a cell may lie in two strips, it is painted
    /// wherever one of them shows it.
    /// </summary>
    /// <param name="first">index of its first corner; all corners from there on belong to it</param>
    /// <param name="cell">height of a cell in units of the world</param>
    void Trim(int first, double cell, in ViewSnapshot sight)
    {
        uncut.Clear();
        for (int i = first; i < corners.Count; i += 4) uncut.Copy(corners, i);
        corners.Drop(corners.Count - first);
        for (int strip = 0; strip < seen.Length; strip++)
        {
            var (low, high) = (double.PositiveInfinity, double.NegativeInfinity);
            for (int near = Math.Max(strip - 1, 0); near <= Math.Min(strip + 1, seen.Length - 1); near++)
            {
                var there = seen[near];
                if (there.High > there.Low) (low, high) = (Math.Min(low, there.Low), Math.Max(high, there.High));
            }
            if (high <= low) continue;
            // The first and the last strip reach beyond the view, to the end of the cells at its edge.
            double left = strip == 0 ? double.NegativeInfinity : skyline.Edge(strip) - sight.EyeX;
            double right = strip == seen.Length - 1 ? double.PositiveInfinity : skyline.Edge(strip + 1) - sight.EyeX;
            var part = new WorldBox(left, low - cell - sight.EyeY, right, high + cell - sight.EyeY);
            for (int i = 0; i < uncut.Count; i += 4) corners.AddPart(uncut.All.Slice(i, 4), part);
        }
    }

    /// <summary>Whether a thing hides what is behind it up to its own upper edge, as a hill does.</summary>
    public static bool Hides(Renderer thing, Material material) =>
        material.Cells == Cells.Picture && !material.Discards && thing is SpriteRenderer { Masking: Masking.None } sprite
            && sprite.Opaque && Skyline.StandsUpright(sprite);

    /// <summary>Whether nothing shows through a sprite that is painted in its own texels.</summary>
    public static bool Covers(SpriteRenderer thing, Material material) =>
        material.Cells == Cells.Picture && !material.Discards && thing.Opaque && thing.Sprite!.Solid;

    /// <summary>
    /// The cells along one axis that are in view. Their middle lies on the sprite, or else they would stay unpainted.
    /// </summary>
    static (int From, int To) CellsInView(double seenFrom, double seenTo, double boxFrom, double boxTo, double grid, double cell)
    {
        // Slightly less than half a cell: a cell whose middle lies right on the sprite's edge is left out.
        const double HALF = 0.49;
        return (Math.Max((int)Math.Floor((seenFrom - grid) / cell), (int)Math.Ceiling((boxFrom - grid) / cell - HALF)),
            Math.Min((int)Math.Ceiling((seenTo - grid) / cell), (int)Math.Floor((boxTo - grid) / cell + HALF)));
    }

    /// <summary>
    /// Has a star, a planet or a cloud painted onto the picture of the sky that was taken last. False for other things, and if it
    /// reaches beyond that sky or another picture has been taken since.
    /// </summary>
    public bool TakeOnto(Renderer thing, in SpriteLook look, in DrawRun run, in ViewSnapshot sight)
    {
        if (run is not { Material.Cells: Cells.Sky, Masking: Masking.None } || skyPiece != shown.Count - 1) return false;
        var part = thing.Box.Within(sight.Box);
        if (part.Within(skyBox) != part) return false;
        int first = corners.Count;
        if (thing is SpriteRenderer sprite) SpriteCorners.Add(corners, sprite, look, sight);
        jobs.Add(new(run.Material, run.OwnTexture, run.Values, run.Extras, run.Smooth, Late: false,
            first, corners.Count - first, skyArea, OntoSky: true, run.Mesh));
        return true;
    }

    /// <summary>
    /// Whether this blending only covers what is behind or adds to it. Such pictures may be mixed with each other first.
    /// </summary>
    static bool Overlays(in Blend mix) =>
        mix == Blend.Alpha || mix == Blend.Premultiplied || mix == Blend.Replace || mix == Blend.Sum || mix == Blend.Add;

    /// <summary>Finds where cells begin and how large they are; false for a sprite that is turned or skewed.</summary>
    static bool FindGrid(SpriteRenderer thing, Material material, out double x, out double y, out double wide, out double high)
    {
        (x, y, wide, high) = (0, 0, 1, 1);
        var cells = material.Cells;
        ref readonly var at = ref thing.Object.World;
        var sprite = thing.Sprite!;
        if (at.RightY != 0 || at.UpX != 0 || sprite.ShapePoints != null) return false;
        if (cells == Cells.World) return true;
        if (cells == Cells.Sky) return SkyGrid(thing, material, out x, out y, out wide, out high);
        (wide, high) = (Math.Abs(at.RightX) / sprite.PixelsPerUnit, Math.Abs(at.UpY) / sprite.PixelsPerUnit);

        // Tiles begin with a whole one at the pivot's side, which a flip and a negative scale each turn round.
        bool tiled = thing.TiledSize != default;
        bool fromRight = tiled && (sprite.Pivot.X > 0.5f) ^ thing.FlipX ^ (at.RightX < 0);
        bool fromTop = tiled && (sprite.Pivot.Y > 0.5f) ^ thing.FlipY ^ (at.UpY < 0);
        ref readonly var box = ref thing.Box;
        (x, y) = (fromRight ? box.Right : box.Left, fromTop ? box.Top : box.Bottom);
        return wide > 0 && high > 0;
    }

    static bool SkyGrid(SpriteRenderer thing, Material material, out double x, out double y, out double wide, out double high)
    {
        ref readonly var box = ref thing.Box;
        (x, y, wide, high) = (box.Left, box.Bottom, 0, 0);
        if (material.Values.Texture(skyTexture).Alive() is not { } painted) return false;
        (wide, high) = ((box.Right - box.Left) / painted.Width, (box.Top - box.Bottom) / painted.Height);
        return true;
    }

    /// <summary>
    /// Returns the number of an equal job, or −1. One picture can be shown several times,
    /// as the haze in front of each plane of land is.
    /// </summary>
    int FindEqual(in Job job)
    {
        for (int i = 0; i < jobs.Count; i++)
        {
            var other = jobs[i];
            if (job.Late || job.Area != other.Area with { Place = default }) continue;
            if (job with { First = other.First, Area = other.Area } != other) continue;
            if (corners.Same(job.First, other.First, job.Count)) return i;
        }
        return -1;
    }

    /// <summary>
    /// Finds a place for a small picture; false if the texture is full, which is then larger from the next view on.
    /// </summary>
    bool FindRoom(int across, int up, out RectInt place)
    {
        int room = picture!.Width;
        if (x + across > room) (x, y, row) = (0, y + row, 0);
        place = new(x, y, across, up);
        if (across > room || y + up > room)
        {
            size = Math.Min(Math.Min(room * 2, LARGEST), Gl.MaxSize);
            return false;
        }
        (x, row) = (x + across, Math.Max(row, up));
        return true;
    }

    /// <summary>Adds a part of an enlarged picture to <see cref="shown"/>, from which <see cref="Draw"/> takes it.</summary>
    /// <param name="stretches">as in <see cref="CellStack.Piece"/></param>
    void Show(in WorldBox part, in Area area, bool solid, int stretches, in ViewSnapshot sight)
    {
        // A pixel's middle may lie exactly between two texels. Then this hair makes all strips choose the same one.
        const double HAIR = 1.0 / 512;
        double texel = 1.0 / picture!.Width, perX = texel / area.CellW, perY = texel / area.CellH;
        double u = (area.Place.X + HAIR) * texel + (sight.EyeX - area.Left) * perX;
        double v = (area.Place.Y + HAIR) * texel + (sight.EyeY - area.Bottom) * perY;
        float left = (float)(part.Left - sight.EyeX), right = (float)(part.Right - sight.EyeX);
        float bottom = (float)(part.Bottom - sight.EyeY), top = (float)(part.Top - sight.EyeY);
        shown.Add(new(left, bottom, right, top, new((float)u, (float)v), new((float)perX, (float)perY), solid, stretches));
    }

    /// <summary>
    /// Reads the small pictures and the light in one draw that shows nothing, so that the driver waits less. Without a graphics
    /// card, the driver finishes all painting before something reads a picture of this frame, unless what is being painted has
    /// read it already. Sprites read the light and enlarged pictures the small ones: taking turns, they would make it wait a
    /// dozen times in a raid.
    /// </summary>
    public void AvoidWaits()
    {
        if (!Gl.OnCpu || shown.Count == 0) return;
        readsBoth.Use(0, PictureFrom.Texture, picture).PutAt(Matrix4x4.CreateScale(0));
        Mesh.UnitQuad.Draw();
    }

    /// <summary>Puts the pictures of one run into the view.</summary>
    public void Draw(in DrawRun run)
    {
        var pieces = CollectionsMarshal.AsSpan(shown).Slice(run.First, run.Count);
        if (run.Mix is not { } mix) stack.Draw(pieces, picture!);
        else foreach (ref readonly var piece in pieces) stack.Draw(piece, picture!, mix);
    }

    /// <summary>Paints all small pictures that needn't wait for what lies behind them.</summary>
    public void Paint(in ViewSnapshot sight)
    {
        if (jobs.Count == 0) return;
        buffer.Send(corners.All);
        Gl.DrawInto(picture);
        foreach (ref readonly var job in CollectionsMarshal.AsSpan(jobs))
            if (!job.Late) Paint(job, sight);
    }

    /// <summary>Paints a small picture that had to wait for what lies behind it.</summary>
    public void PaintLate(int job, in ViewSnapshot sight)
    {
        var (where, view) = (Gl.Where, View.Now);
        Gl.DrawInto(picture);
        Paint(jobs[job], sight);
        Gl.GoBack(where);
        View.Set(view);
    }

    void Paint(in Job job, in ViewSnapshot sight)
    {
        var (left, bottom, cellW, cellH, place) = job.Area;
        Gl.Viewport(place);
        View.Set(sight.Part(left, bottom, left + place.W * cellW, bottom + place.H * cellH, place));
        if (job.Mesh is { } mesh)
        {
            job.Material.Use(0, PictureFrom.Texture, main: null, job.Values).PutAt(sight.PlaceOf(mesh.Object));
            mesh.Mesh!.Draw();
            return;
        }
        if (job.Material.Discards && !job.OntoSky) Empty(place);
        var from = job.OwnTexture != null ? PictureFrom.Texture : job.Smooth ? PictureFrom.SmoothPages : PictureFrom.Pages;
        job.Material.Use(0, from, job.OwnTexture, job.Values, job.Extras).PutAt(Matrix4x4.Identity);
        if (!job.OntoSky) Gl.Mix(Alone(job.Material.BlendOf(job.Values)));
        buffer.Draw(job.First, job.Count);
    }

    /// <summary>
    /// Returns the blending that paints a picture by itself onto transparent ground. What only adds light gets no opacity.
    /// </summary>
    static Blend Alone(in Blend mix) =>
        mix == Blend.Alpha ? new(BlendingFactor.SrcAlpha, BlendingFactor.Zero)
        : mix == Blend.Sum ? new(BlendingFactor.One, BlendingFactor.Zero, OwnAlpha: BlendingFactor.Zero)
        : mix == Blend.Add ? new(BlendingFactor.SrcAlpha, BlendingFactor.Zero, OwnAlpha: BlendingFactor.Zero)
        : Blend.Replace;

    static void Empty(RectInt place)
    {
        Gl.Api.Enable(EnableCap.ScissorTest);
        Gl.Api.Scissor(place.X, place.Y, (uint)place.W, (uint)place.H);
        Gl.Api.ClearColor(0, 0, 0, 0);
        Gl.Api.Clear(ClearBufferMask.ColorBufferBit);
        Gl.Api.Disable(EnableCap.ScissorTest);
    }
}
