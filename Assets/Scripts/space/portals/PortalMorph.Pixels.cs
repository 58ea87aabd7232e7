using System.Collections;
using static System.Runtime.InteropServices.CollectionsMarshal;

namespace Tarnwel;

// Gathers the pixels of both looks and pairs them. Each pair becomes a little square of the mesh. In a seep there is no new look:
// the old one runs down through the portal's slit.
public partial class PortalMorph
{
    /// <summary>The most squares; a look with more pixels is thinned out.</summary>
    const int MAX = 16000;

    /// <summary>
    /// Pixels by which the mesh's bounds are wider on both sides, since the new look may walk while its pixels fly. Beyond them a
    /// camera might take the mesh for out of view.
    /// </summary>
    const float ROAM = 240;

    /// <summary>In a seep, how much a pixel's distance from the slit decides when it sets off; the rest is chance.</summary>
    const float POUR = 0.75f;

    /// <summary>Minimum share of a full arc that a pixel flies.</summary>
    const float LEAST_ARC = 0.35f;

    // What the mesh is made of. Each square has four corners, and each corner carries its square's whole flight.
    readonly List<Vector3> verts = [];
    readonly List<Vector2> corners = [];
    readonly List<Vector4> colors = [], targets = [], targetColors = [];
    readonly List<int> tris = [];

    /// <summary>Returns a number from 0 to 1 that looks random, but is always the same for k and salt.</summary>
    static float Hash(int k, int salt) => Maths.HashFine(unchecked((uint)k * 73856093 ^ (uint)salt * 19349663));

    /// <summary>Returns a look's height in pixels.</summary>
    static float Height(List<Pixel> look) => look.Max(p => p.At.Y) - look.Min(p => p.At.Y) + 1;

    /// <summary>
    /// Sorts a look's pixels from the bottom up and from left to right, as if it were scaled to this number of rows.
    /// </summary>
    static void SortByRows(List<Pixel> look, int rows)
    {
        float low = look.Min(p => p.At.Y), high = Math.Max(Height(look) - 1, 1);
        int Row(Pixel p) => Math.Min((int)((p.At.Y - low) / high * rows), rows - 1);
        look.Sort((a, b) => (Row(a), a.At.X, a.At.Y).CompareTo((Row(b), b.At.X, b.At.Y)));
    }

    /// <summary>Collects the pixels of all pictures of a look that stands at x.</summary>
    void Capture(List<SpriteRenderer> layers, float x, List<Pixel> into)
    {
        into.Clear();
        foreach (var layer in layers)
            if (layer.IsOn()) Capture(layer, x, into);
        cells.Clear();
    }

    /// <summary>Adds a picture's pixels. Where it overlaps another one, the pixel in front is kept.</summary>
    void Capture(SpriteRenderer layer, float x, List<Pixel> into)
    {
        if (Tex.Pixels(layer.Sprite, out int width, out _) is not { } pixels) return;
        var scale = new Vector2(layer.FlipX ? -1 : 1, layer.FlipY ? -1 : 1) / layer.Sprite.PixelsPerUnit;
        Vector2 half = new(0.5f);
        for (int i = 0; i < pixels.Length; i++)
        {
            if (pixels[i].A < SOLID) continue;
            var middle = layer.Object.ToWorld((new Vector2(i % width, i / width) + half - layer.Sprite.PivotPixels) * scale);
            middle.X -= x;
            var pixel = new Pixel(middle - half, Maths.ToLinear(layer.Color * (Color)pixels[i]), layer.Order);
            var cell = (Maths.FloorInt(middle.X), Maths.FloorInt(middle.Y));
            if (cells.TryAdd(cell, into.Count)) into.Add(pixel);
            else if (into[cells[cell]].Order <= pixel.Order) into[cells[cell]] = pixel;
        }
    }

    /// <summary>Makes the goal of a seep: a thread below the slit that winds, thins and darkens.</summary>
    void LayStream(int rows)
    {
        const float THICK_SHARE = 0.6f, SWAY = 1.2f, WINDING = 0.35f;
        to.Clear();
        for (int row = 0; row < rows; row++)
        {
            float down = row / (float)Math.Max(rows - 1, 1), middle = via.X + down * SWAY * Maths.Sin(WINDING * row);
            int width = down < THICK_SHARE ? 2 : 1;
            var tone = Maths.ToLinear(Color.Lerp(STREAM_TOP, STREAM_LOW, down));
            for (int k = 0; k < width; k++) to.Add(new(new(middle - width / 2f + k, via.Y - 1 - row), tone));
        }
    }

    /// <summary>Returns a pixel's distance from the slit.</summary>
    float ToSlit(Pixel p) => Vector2.Distance(p.At, via);

    /// <summary>
    /// Orders both looks, so that pixels at the same share of their lists belong together: by their place in the figure. In a seep
    /// those nearest to the slit run down deepest.
    /// </summary>
    void SortForPairing()
    {
        if (seep)
        {
            from.Sort((a, b) => ToSlit(a).CompareTo(ToSlit(b)));
            to.Reverse();
            return;
        }
        int rows = Math.Max(Maths.RoundInt(Math.Min(Height(from), Height(to))), 1);
        SortByRows(from, rows);
        SortByRows(to, rows);
    }

    /// <summary>Pairs the pixels, and makes the mesh. Pixels of the smaller look may belong to several pairs.</summary>
    /// <param name="dx">Pixels from the old look to the new one.</param>
    void Build(float dx)
    {
        SortForPairing();
        float reach = Math.Max(ToSlit(from[^1]), 1), stagger = Maths.Clamp01(Cfg.morphStagger);
        Vector2 low = from[0].At, high = low;
        int count = Math.Min(Math.Max(from.Count, to.Count), MAX);
        for (int i = 0; i < count; i++)
        {
            Pixel source = from[i * from.Count / count], target = to[i * to.Count / count];
            var goal = target.At + new Vector2(dx, 0);
            float delay = seep ? Maths.Lerp(Hash(i, salt: 1), ToSlit(source) / reach, POUR) : Hash(i, salt: 1);
            float arc = Maths.Lerp(LEAST_ARC, 1, Hash(i, salt: 3)) * (Hash(i, salt: 2) < 0.5f ? -1 : 1);
            AddSquare(source, new(goal.X, goal.Y, stagger * delay, arc), target.Tone);
            (low, high) = (Vector2.Min(low, Vector2.Min(source.At, goal)), Vector2.Max(high, Vector2.Max(source.At, goal)));
        }
        Upload();
        float room = Cfg.morphArc + 2;
        mesh.Bounds = Rect.Between(low.X - room - ROAM, low.Y - room, high.X + room + ROAM, high.Y + room);
    }

    /// <param name="flight">The goal's x and y, the delay as a share of the change, and the height and side of the arc.</param>
    void AddSquare(Pixel source, Vector4 flight, Vector4 lastTone)
    {
        int first = verts.Count;
        tris.AddRange((ReadOnlySpan<int>)[first, first + 2, first + 1, first + 1, first + 2, first + 3]);
        for (int corner = 0; corner < 4; corner++)
        {
            verts.Add(new(source.At, 0));
            colors.Add(source.Tone);
            corners.Add(new(corner % 2, corner / 2));
            targets.Add(flight);
            targetColors.Add(lastTone);
        }
    }

    void Upload()
    {
        mesh.Clear();
        mesh.SetPositions(AsSpan(verts));
        mesh.SetColors(AsSpan(colors));
        mesh.SetUv(0, AsSpan(corners));
        mesh.SetUv(1, AsSpan(targets));
        mesh.SetUv(2, AsSpan(targetColors));
        mesh.SetIndices(AsSpan(tris));
        foreach (var buffer in (IList[])[verts, colors, corners, targets, targetColors, tris]) buffer.Clear();
    }
}
