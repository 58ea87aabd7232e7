using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// Large sprites whose material answers the same all over a cell, that is, a pixel of the art. A window has many pixels for each,
/// so such a sprite is painted small, with one texel a cell, and then enlarged into the view.
/// </summary>
sealed class CellPictures
{
    /// <summary>
    /// From so many pixels of the target a cell on this is cheaper, if the sprite takes at least this share of the view.
    /// </summary>
    const double LEAST_PIXELS = 1.5, LEAST_SHARE = 0.03;

    const int FIRST_SIZE = 1024, LARGEST = 8192;

    /// <summary>A rectangle of the world that begins and ends with whole cells.</summary>
    readonly record struct Area(double Left, double Bottom, double Wide, double High, RectInt Place);

    /// <summary>One sprite to be painted.</summary>
    /// <param name="Late">it reads what was drawn in front of it, so it can't be painted earlier</param>
    readonly record struct Job(Material Material, Texture? Own, MaterialValues? Values, MaterialValues? Seconds, bool Smooth, bool Late,
        int First, int Count, Area Area);

    static readonly Material enlarged = new("Enlarged", Shader.OfLayer("Enlarged"));

    readonly List<Job> jobs = [];
    readonly Corners corners = new();
    readonly QuadBuffer buffer = new();
    RenderTexture? picture;
    int size = FIRST_SIZE, x, y, row;

    public void Clear()
    {
        jobs.Clear();
        corners.Clear();
        (x, y, row) = (0, 0, 0);
        if (picture != null && picture.Width != size) picture.DiscardNow();
        if (!picture.Lives()) picture = new(size, size, PixelKind.Half) { Name = "cells" };
    }

    /// <summary>
    /// Takes a sprite over, if that is worth it. The run then shows the enlarged picture, whose corners are added to those given.
    /// </summary>
    public bool Take(SpriteRenderer thing, in SpriteLook look, ref DrawRun run, Corners shown, in Sight sight)
    {
        var material = run.Material!;
        if (material.Cells == Cells.None || !Grid(thing, material.Cells, out double gridX, out double gridY, out double wide, out double high)
            || sight.Turned || wide * sight.Fine < LEAST_PIXELS || high * sight.Fine < LEAST_PIXELS) return false;
        var part = thing.Box.Within(sight.Box);
        if (part.Area < sight.Box.Area * LEAST_SHARE) return false;

        int first = corners.Count;
        SpriteCorners.Add(corners, thing, look, sight);
        int left = (int)Math.Floor((part.Left - gridX) / wide), bottom = (int)Math.Floor((part.Bottom - gridY) / high);
        var job = new Job(material, run.Own, run.Values, run.Seconds, run.Smooth, material.ReadsBehind, first, corners.Count - first,
            new(gridX + left * wide, gridY + bottom * high, wide, high, default));
        int known = Known(job);
        if (known < 0)
        {
            int across = (int)Math.Ceiling((part.Right - gridX) / wide) - left, up = (int)Math.Ceiling((part.Top - gridY) / high) - bottom;
            if (!Room(across, up, out var place)) return false;
            known = jobs.Count;
            jobs.Add(job with { Area = job.Area with { Place = place } });
        }
        else corners.Drop(job.Count);

        run = run with
        {
            Material = enlarged, Own = picture, Values = null, Seconds = null, Smooth = false, Solid = false, Mix = material.BlendOf(run.Values),
            Late = job.Late ? known : -1, First = shown.Count, Count = 4,
        };
        Show(shown, part, jobs[known].Area, sight);
        return true;
    }

    /// <summary>Where cells begin and how large they are; false for a sprite that stands askew.</summary>
    static bool Grid(SpriteRenderer thing, Cells cells, out double x, out double y, out double wide, out double high)
    {
        (x, y, wide, high) = (0, 0, 1, 1);
        ref readonly var at = ref thing.Object.World;
        var sprite = thing.Sprite!;
        if (at.RightY != 0 || at.UpX != 0 || sprite.ShapePoints != null) return false;
        if (cells == Cells.World) return true;
        (wide, high) = (Math.Abs(at.RightX) / sprite.PixelsPerUnit, Math.Abs(at.UpY) / sprite.PixelsPerUnit);

        // Tiles are whole on the side where they begin.
        bool tiled = thing.TiledSize != default;
        bool right = tiled && sprite.Pivot.X > 0.5f != thing.FlipX != at.RightX < 0, top = tiled && sprite.Pivot.Y > 0.5f != thing.FlipY != at.UpY < 0;
        ref readonly var box = ref thing.Box;
        (x, y) = (right ? box.Right : box.Left, top ? box.Top : box.Bottom);
        return wide > 0 && high > 0;
    }

    /// <summary>The same picture may hang in several places of the order, such as haze before each plane of the land.</summary>
    int Known(in Job job)
    {
        for (int i = 0; i < jobs.Count; i++)
        {
            var other = jobs[i];
            if (!job.Late && job with { First = other.First, Area = other.Area } == other && job.Area == other.Area with { Place = default }
                && corners.Same(job.First, other.First, job.Count)) return i;
        }
        return -1;
    }

    /// <summary>Pictures stand in rows. When they don't fit, there is more room from the next frame on.</summary>
    bool Room(int across, int up, out RectInt place)
    {
        if (x + across > size) (x, y, row) = (0, y + row, 0);
        place = new(x, y, across, up);
        if (across > size || y + up > size)
        {
            size = Math.Min(Math.Min(size * 2, LARGEST), Gl.MaxSize);
            return false;
        }
        (x, row) = (x + across, Math.Max(row, up));
        return true;
    }

    void Show(Corners shown, in WorldBox part, in Area area, in Sight sight)
    {
        float texel = 1f / picture!.Width;
        float u = (float)(area.Place.X + (part.Left - area.Left) / area.Wide) * texel, v = (float)(area.Place.Y + (part.Bottom - area.Bottom) / area.High) * texel;
        float u2 = (float)(area.Place.X + (part.Right - area.Left) / area.Wide) * texel, v2 = (float)(area.Place.Y + (part.Top - area.Bottom) / area.High) * texel;
        float left = (float)(part.Left - sight.EyeX), right = (float)(part.Right - sight.EyeX);
        float bottom = (float)(part.Bottom - sight.EyeY), top = (float)(part.Top - sight.EyeY);
        var four = shown.Next();
        four[0] = new() { Position = new(left, bottom), Uv = new(u, v), Color = Vector4.One };
        four[1] = new() { Position = new(right, bottom), Uv = new(u2, v), Color = Vector4.One };
        four[2] = new() { Position = new(right, top), Uv = new(u2, v2), Color = Vector4.One };
        four[3] = new() { Position = new(left, top), Uv = new(u, v2), Color = Vector4.One };
    }

    /// <summary>Paints all that needs nothing but the light.</summary>
    public void Paint(in Sight sight)
    {
        if (jobs.Count == 0) return;
        buffer.Send(corners.All);
        Gl.DrawInto(picture);
        Gl.Api.ClearColor(0, 0, 0, 0);
        Gl.Api.Clear(ClearBufferMask.ColorBufferBit);
        foreach (ref readonly var job in CollectionsMarshal.AsSpan(jobs))
            if (!job.Late) Paint(job, sight);
    }

    /// <summary>Paints one that had to wait for what lies behind it.</summary>
    public void PaintLate(int job, in Sight sight)
    {
        var (where, view) = (Gl.Where, View.Now);
        Gl.DrawInto(picture);
        Paint(jobs[job], sight);
        Gl.GoBack(where);
        View.Set(view);
    }

    void Paint(in Job job, in Sight sight)
    {
        var (left, bottom, wide, high, place) = job.Area;
        Gl.Viewport(place);
        View.Set(sight.Part(left, bottom, left + place.W * wide, bottom + place.H * high, place));
        var from = job.Own != null ? PictureFrom.Texture : job.Smooth ? PictureFrom.SmoothPages : PictureFrom.Pages;
        job.Material.Use(0, from, job.Own, job.Values, job.Seconds).PutAt(Matrix4x4.Identity);
        Gl.Mix(Blend.Replace);
        buffer.Draw(job.First, job.Count);
    }
}
