using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>One camera's picture: what it sees in order, its light, and the calls that draw it.</summary>
static class Shot
{
    /// <summary>Name of the counter for the time that planning a frame's pictures takes.</summary>
    const string PLAN = "pictures: plan";

    /// <summary>The pass of the sprites' material that reads the light of the lamps.</summary>
    const int UNDER_LAMPS = 1;

    /// <summary>The pass for cameras that need only the shapes of things.</summary>
    const int SHAPES = 2;

    /// <summary>Added to the number of a sprite's page, to tell the shader that lamps light it or that it adds light.</summary>
    const float LAMPS = 0.25f, ADDS = 0.5f;

    /// <summary>Share of the view from which a thing is large, so that a draw without blending or smoothing pays.</summary>
    const float LARGE = 0.04f;

    static readonly Material sprites = new("Sprites", Shader.OfEngine("Sprites"));
    static readonly int add = Shaders.Id("_Add");

    static readonly DrawOrder order = new();
    static readonly LightPicture light = new();
    static readonly MaskCuts masks = new();
    static readonly Skyline skyline = new();
    static readonly CellPictures cells = new(skyline);

    /// <summary>
    /// Corners in the order in which they are drawn, and those made early: when their sprite was found, before it was sorted.
    /// </summary>
    static readonly Corners corners = new(), early = new();
    static readonly QuadBuffer buffer = new();
    static readonly List<DrawRun> runs = [];
    static bool needsLight, needsBehind;

    /// <summary>Whether only a part of the camera's picture is drawn, and the pixels of the target that are.</summary>
    static bool windowed;
    static RectInt drawn;

    /// <summary>Whether the camera asks for shapes only, so that light and colours don't matter.</summary>
    static bool shapesOnly;

    /// <summary>Whether plain sprites can join the last run.</summary>
    static bool plain;

    /// <summary>Whether the sprites of the last run lie on the layer "Haze" or in front of it.</summary>
    static bool plainHazy;

    /// <summary>Compiles the sprites' programs now: one that is first needed in the middle of a game would hold it up.</summary>
    public static void Compile() => sprites.Compile();

    /// <summary>Draws what a camera sees into its target.</summary>
    public static void Take(Camera camera)
    {
        var target = camera.Target ?? Screen.Target;
        int width = target?.Width ?? Display.Width, height = target?.Height ?? Display.Height;
        var sight = new ViewSnapshot(camera, width, height);
        Plan(sight);

        if (needsLight) light.Draw(sight, width, height, camera.Viewport, Seen(camera));
        cells.Paint(sight);
        var part = Screen.ToPixels(camera.Viewport, width, height);
        (windowed, drawn) = (camera.SeenPart != new Rect(0, 0, 1, 1), Screen.ToPixels(Seen(camera), width, height));
        Aim(camera, target, part);
        View.Set(sight.View);
        if (corners.Count > 0) buffer.Send(corners.All);
        if (windowed) OnlyIn(drawn);
        Draw(sight, width, height);
        if (windowed) Gl.Api.Disable(EnableCap.ScissorTest);
    }

    /// <summary>The part of the target that will be seen, 0..1.</summary>
    static Rect Seen(Camera camera)
    {
        var (view, window) = (camera.Viewport, camera.SeenPart);
        return new(view.X + window.X * view.W, view.Y + window.Y * view.H, window.W * view.W, window.H * view.H);
    }

    static void OnlyIn(RectInt part)
    {
        Gl.Api.Enable(EnableCap.ScissorTest);
        Gl.Api.Scissor(part.X, part.Y, (uint)part.W, (uint)part.H);
    }

    /// <summary>Decides what is drawn and in which order, before anything goes to the graphics card.</summary>
    static void Plan(in ViewSnapshot sight)
    {
        using var timing = Counters.Measure(PLAN);
        needsLight = needsBehind = false;
        shapesOnly = sight.ShapesOnly;
        light.Gather(sight);
        masks.Find(sight);
        early.Clear();
        order.Find(sight);
        corners.Clear();
        cells.Clear();
        runs.Clear();
        plain = false;
        var (ground, top) = FindGround(sight);
        skyline.Build(ground, top);
        var upper = sight.Above(top);
        for (int i = 0; i < order.Sorted.Length; i++)
        {
            skyline.GoTo(i);
            ref readonly var seen = ref order.Sorted[i];
            if (seen.Corners >= 0) AddEarly(seen);
            else if (i >= ground) Add(seen.Renderer, sight);
            else if (seen.Renderer.Box.Overlaps(upper.Box)) Add(seen.Renderer, upper);
        }
    }

    /// <summary>
    /// Finds the thing that fills the whole lower part of the view: its place in the order and its upper edge, or (0, −∞). Large
    /// things behind it needn't be drawn there, unless something bends or mirrors them. Large hills go into the skyline.
    /// </summary>
    static (int Place, double Top) FindGround(in ViewSnapshot sight)
    {
        var (found, top) = (0, double.NegativeInfinity);
        skyline.Clear(sight);
        for (int i = 0; i < order.Sorted.Length && !sight.Turned; i++)
        {
            if (order.Sorted[i].Corners >= 0) continue;
            var thing = order.Sorted[i].Renderer;
            if (thing.Material.Alive() is not { } material) continue;
            ref readonly var box = ref thing.Box;
            bool fills = box.Left <= sight.Box.Left && box.Right >= sight.Box.Right && box.Bottom <= sight.Box.Bottom;
            if (fills && thing.SolidBelow > top) (found, top) = (i, thing.SolidBelow);
            if (material.ReadsBehind) break;
            if (CellPictures.Hides(thing, material) && box.Area > sight.Box.Area * LARGE) skyline.Add(i, (SpriteRenderer)thing);
            if (!fills || box.Top <= top || thing is not SpriteRenderer { Masking: Masking.None } sprite) continue;
            if (CellPictures.Covers(sprite, material)) (found, top) = (i, box.Top);
        }
        return (found, top);
    }

    static void Aim(Camera camera, RenderTexture? target, RectInt part)
    {
        if (masks.Any) target?.NeedDepth();
        Gl.DrawInto(target);
        Gl.Viewport(part);
        if (!camera.Clears) return;
        var gl = Gl.Api;
        var clear = LinearTable.Of(camera.ClearColor);

        // On the screen, another camera's picture may lie beside the part that is drawn.
        bool beside = windowed && camera.Target == null, whole = camera.Viewport == new Rect(0, 0, 1, 1) && !beside;
        if (!whole) OnlyIn(beside ? drawn : part);
        gl.ClearColor(clear.X, clear.Y, clear.Z, clear.W);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        if (!whole) gl.Disable(EnableCap.ScissorTest);
    }

    /// <summary>Plans the drawing of one thing.</summary>
    static void Add(Renderer thing, in ViewSnapshot sight)
    {
        var material = thing.Material.Alive() ?? Material.Standard;
        bool hazy = SortingLayers.LayerOf(thing.Rank) >= SortingLayers.HAZE;
        var run = new DrawRun(
            material, OwnTexture: null, thing.OwnValues, Extras: null, thing.Masking, MaskBits: 0,
            Smooth: false, hazy, Solid: false, thing as MeshRenderer, corners.Count, Count: 0);
        if (thing.Masking != Masking.None)
        {
            run.MaskBits = masks.Acting(thing.Rank);
            if (run.MaskBits == 0 && thing.Masking == Masking.Inside) return;
            if (run.MaskBits == 0) run.Masking = Masking.None;
        }
        if (thing is SpriteRenderer sprite && !AddSprite(sprite, material, ref run, sight)) return;
        if (run.Mesh != null && AfterCells && cells.TakeOnto(run.Mesh, default, run, sight)) return;
        if (run.Material != null)
        {
            needsLight |= material.ReadsLight;
            needsBehind |= material.ReadsBehind;
        }
        Join(run);
    }

    /// <summary>
    /// Makes the corners of a whole small sprite with a common material, as most are.
    /// Returns the index of the first; −1 for others.
    /// </summary>
    public static int MakeCornersEarly(SpriteRenderer thing, in ViewSnapshot sight)
    {
        var sprite = thing.Sprite!;
        if (thing.Masking != Masking.None || thing.OwnValues != null) return -1;
        if (thing.TiledSize != default || thing.ShownPart.W > 0 || sprite.ShapePoints != null) return -1;
        var tint = thing.LinearColor;
        float kind = 0;
        if (thing.Box.Area > sight.Box.Area * LARGE) return -1;
        if (!Joins(thing.Material.Alive() ?? Material.Standard, ref tint, ref kind)) return -1;
        if (tint.W <= 0 || !sprite.OnPages(out var uv, out int layer)) return -1;
        SpriteCorners.AddWhole(early, thing, uv, layer + kind, sprite.Texture.Filter == Filtering.Point ? 0 : 1, tint, sight);
        return early.Count - 4;
    }

    static void AddEarly(in DrawOrder.Seen seen)
    {
        if (!plain || seen.Hazy != plainHazy)
            Join(new(Material: null, OwnTexture: null, Values: null, Extras: null, Masking.None, MaskBits: 0,
                Smooth: false, seen.Hazy, Solid: false, Mesh: null, corners.Count, Count: 0));
        ref readonly var first = ref corners.Copy(early, seen.Corners);
        ref var run = ref CollectionsMarshal.AsSpan(runs)[^1];
        run.Count += 4;
        run.Smooth |= first.Smooth > 0;
    }

    /// <summary>Whether the last run shows enlarged pictures, onto which more may be painted.</summary>
    static bool AfterCells => runs.Count > 0 && runs[^1].Material == CellPictures.EnlargedMark;

    /// <summary>Adds a sprite's corners to the run; returns false if there is nothing more to draw.</summary>
    static bool AddSprite(SpriteRenderer thing, Material material, ref DrawRun run, in ViewSnapshot sight)
    {
        var sprite = thing.Sprite!;
        var tint = thing.LinearColor;
        float kind = 0;
        if ((run.Values == null || shapesOnly) && Joins(material, ref tint, ref kind))
        {
            if (tint.W <= 0) return false;
            run.Material = null;
            run.Solid = tint.W >= 1 && kind != ADDS && thing.Box.Area > sight.Box.Area * LARGE && sprite.Solid;
        }
        else run.Extras = sprite.Extras;
        bool onPages = sprite.OnPages(out var uv, out int layer) && (run.Material?.TakesPages ?? true);
        if (!onPages) (run.OwnTexture, uv, layer) = (sprite.Texture, sprite.Uv, 0);
        run.Smooth = sprite.Texture.Filter != Filtering.Point;
        var look = new SpriteLook(uv, layer + kind, run.Smooth ? 1 : 0, tint);
        if (run.Material != null && AfterCells && cells.TakeOnto(thing, look, run, sight)) return false;
        if (run.Material != null && cells.Take(thing, look, ref run, sight)) return true;
        bool whole = thing.TiledSize == default && thing.ShownPart.W == 0 && sprite.ShapePoints == null;
        if (whole && onPages && run.Material == null)
            SpriteCorners.AddWhole(corners, thing, uv, look.Layer, look.Smooth, tint, sight);
        else SpriteCorners.Add(corners, thing, look, sight);
        run.Count = corners.Count - run.First;
        return run.Count > 0;
    }

    /// <summary>Whether a sprite with this material can be drawn in one call with others. Notes if that needs the lamps' light.</summary>
    /// <param name="tint">Gets darker by the light, if that is the same everywhere.</param>
    /// <param name="kind">Becomes LAMPS or ADDS if the shader must know of it.</param>
    static bool Joins(Material material, ref Vector4 tint, ref float kind)
    {
        if (shapesOnly && (material.CommonShader == CommonShader.Lit || material.Cells == Cells.Picture)) return true;
        switch (material.CommonShader)
        {
            case CommonShader.Unlit: return true;
            case CommonShader.Lit when light.OnlyGlobal:
                tint *= light.Global with { W = 1 };
                return true;
            case CommonShader.Lit:
                (kind, needsLight) = (LAMPS, true);
                return true;
            case CommonShader.Soft when material.Values.Float(add) is 0 or 1:
                kind = material.Values.Float(add) * ADDS;
                return true;
            default: return false;
        }
    }

    /// <summary>Adds a run to the plan, or its corners to the last one if both can be drawn in one call.</summary>
    static void Join(in DrawRun run)
    {
        plain = run is { Material: null, OwnTexture: null, Masking: Masking.None, Solid: false, Mesh: null };
        plainHazy = run.Hazy;
        var made = CollectionsMarshal.AsSpan(runs);
        if (made.Length == 0 || !made[^1].CanJoin(run))
        {
            runs.Add(run);
            return;
        }
        ref var last = ref made[^1];
        last.Count += run.Count;
        last.Smooth |= run.Smooth;
    }

    static void Draw(in ViewSnapshot sight, int width, int height)
    {
        RenderTexture? behind = null;
        Material? last = null;
        // Whether the processor's cores already paint (see StartPainting), or needn't begin early: mere shapes are quickly drawn.
        bool painting = shapesOnly;
        if (needsLight) cells.AvoidWaits();
        foreach (ref readonly var run in CollectionsMarshal.AsSpan(runs))
        {
            if (run.Material != last) Counters.MaterialChanges++;
            last = run.Material;
            bool reads = run.Hazy || run.LateJob >= 0 || run.Material is { ReadsBehind: true };
            if (needsBehind && reads) behind ??= CopyBehind(width, height);
            if (run.LateJob >= 0)
            {
                masks.Apply(Masking.None, 0);
                if (windowed) Gl.Api.Disable(EnableCap.ScissorTest);
                cells.PaintLate(run.LateJob, sight);
                if (windowed) Gl.Api.Enable(EnableCap.ScissorTest);
                if (needsLight) cells.AvoidWaits();
            }
            masks.Apply(run.Masking, run.MaskBits);
            if (run.Material == CellPictures.EnlargedMark)
            {
                cells.Draw(run);
                // The sky and the far land fill the view: painting them takes a while, and may begin while the rest is prepared.
                if (!painting) Gl.StartPainting();
                if (!painting && needsLight) cells.AvoidWaits();
                painting = true;
                continue;
            }
            if (run.Mesh is { } mesh)
            {
                run.Material!.Use(0, PictureFrom.Texture, main: null, run.Values).PutAt(sight.PlaceOf(mesh.Object));
                mesh.Mesh!.Draw();
                continue;
            }
            var from = run.OwnTexture != null ? PictureFrom.Texture : run.Smooth ? PictureFrom.SmoothPages : PictureFrom.Pages;
            int common = shapesOnly ? SHAPES : light.OnlyGlobal ? 0 : UNDER_LAMPS;
            var (material, pass) = run.Material != null ? (run.Material, 0) : (sprites, common);
            material.Use(pass, from, run.OwnTexture, run.Values, run.Extras).PutAt(Matrix4x4.Identity);
            if (run.Solid) Gl.Mix(Blend.Replace);
            if (run is { Material: null, OwnTexture: null, Smooth: true, Solid: false }) DrawMixed(run, pass, sight);
            else buffer.Draw(run.First, run.Count);
        }
        masks.Apply(Masking.None, 0);
        if (behind != null) RenderTexture.GiveBack(behind);
        Counters.Batches += runs.Count;
    }

    /// <summary>
    /// Draws a run in which some sprites are smooth. Smoothing takes 1.5 times as long, so large
    /// stretches of hard pixels are drawn without it.
    /// </summary>
    static void DrawMixed(in DrawRun run, int pass, in ViewSnapshot sight)
    {
        float worth = (float)sight.Box.Area * LARGE;
        int end = run.First + run.Count, done = run.First;
        for (int i = run.First; i < end;)
        {
            int from = i;
            float area = 0;
            for (; i < end && corners.All[i].Smooth == 0; i += 4) area += AreaOf(corners.All.Slice(i, 4));
            if (area >= worth)
            {
                if (from > done) buffer.Draw(done, from - done);
                sprites.Use(pass, PictureFrom.Pages).PutAt(Matrix4x4.Identity);
                buffer.Draw(from, i - from);
                sprites.Use(pass, PictureFrom.SmoothPages).PutAt(Matrix4x4.Identity);
                done = i;
            }
            while (i < end && corners.All[i].Smooth > 0) i += 4;
        }
        if (end > done) buffer.Draw(done, end - done);
    }

    static float AreaOf(ReadOnlySpan<DrawnCorner> four)
    {
        Vector2 a = four[2].Position - four[0].Position, b = four[3].Position - four[1].Position;
        return Math.Abs(a.X * b.Y - a.Y * b.X) / 2;
    }

    /// <summary>A copy of what has been drawn up to now, for things that bend or mirror it.</summary>
    static RenderTexture CopyBehind(int width, int height)
    {
        var behind = RenderTexture.Borrow(width, height);
        behind.Filter = Filtering.Smooth;
        Gl.Edit(TextureTarget.Texture2D, behind.Handle);
        if (windowed) CopyWindow(width, height);
        else Copy(0, 0, 0, 0, width, height);
        Shaders.Values.Set(Shaders.Behind, behind);
        return behind;
    }

    /// <summary>
    /// Copies the part that is drawn, and repeats its edges some pixels beyond: shimmering air reads there,
    /// and must not show another camera's picture.
    /// </summary>
    static void CopyWindow(int width, int height)
    {
        const int BEYOND = 16;
        var (x, y, right, top) = (drawn.X, drawn.Y, drawn.Right, drawn.Top);
        Copy(x, y, x, y, drawn.W, drawn.H);
        for (int i = 1; i <= BEYOND; i++)
        {
            if (y >= i) Copy(x, y - i, x, y, drawn.W, 1);
            if (top + i <= height) Copy(x, top + i - 1, x, top - 1, drawn.W, 1);
            if (x >= i) Copy(x - i, y, x, y, 1, drawn.H);
            if (right + i <= width) Copy(right + i - 1, y, right - 1, y, 1, drawn.H);
        }
    }

    static void Copy(int toX, int toY, int x, int y, int wide, int high) =>
        Gl.Api.CopyTexSubImage2D(TextureTarget.Texture2D, 0, toX, toY, x, y, (uint)wide, (uint)high);
}
