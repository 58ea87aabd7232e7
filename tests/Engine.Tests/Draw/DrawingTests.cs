/*
 * Draws small pictures on the card and compares the pixels read back with exact colours. Each test
 * body runs inside Card.Run, which carries it out on the graphics thread with the engine's card
 * started, waits for it, and fails if OpenGL reports an error. Most tests record steps in a
 * CommandList, which take effect only at its Run, and then fetch the target through Shown. Pixels
 * are listed row by row from the lower left, so index 0 is the lower left corner and the last one
 * the upper right.
 */
using System.Runtime.InteropServices;

namespace Tarnwel.Engine.Tests;

/// <summary>What comes back from a real graphics card, through the engine's own drawing.</summary>
public class DrawingTests
{
    /// <summary>
    /// Most parts lie between 0 and 255, since a wrong conversion of brightness would leave those
    /// two ends unchanged and go unnoticed.
    /// </summary>
    static readonly Color32 red = new(200, 30, 10), green = new(20, 180, 40), blue = new(3, 2, 255), grey = new(128, 128, 128);

    /// <summary>Red and green below, blue and grey above.</summary>
    static Texture FourColours()
    {
        var texture = new Texture(2, 2);
        ((Color32[])[red, green, blue, grey]).CopyTo(texture.Pixels);
        texture.Apply();
        return texture;
    }

    /// <summary>
    /// The texture begins as 1 by 1 and takes on the target's size in ReadInto, so the result has
    /// one entry for each pixel of the target.
    /// </summary>
    static Color32[] Shown(RenderTexture target)
    {
        var back = new Texture(1, 1);
        Assert.True(target.ReadInto(back));
        return back.Pixels.ToArray();
    }

    [Fact]
    public void APictureKeepsItsColoursAndItsUpperSide() => Card.Run(() =>
    {
        var target = new RenderTexture(4, 4);
        var canvas = new Texture(4, 4);
        _ = canvas.OnPages(out _);   // puts it on a shared page, which the copy makes out of date
        var list = new CommandList();
        list.Blit(FourColours(), target);
        list.Copy(target, canvas);
        list.Run();
        // Each of the four pixels becomes a sharp block of 2 by 2, so the two lower rows come
        // first, then the two upper ones.
        Color32[] expected = [red, red, green, green, red, red, green, green, blue, blue, grey, grey, blue, blue, grey, grey];
        Assert.Equal(expected, Shown(target));
        var later = target.ReadLater();
        // The pixels arrive some time after the request, so they may be looked at only once Done
        // is true.
        Assert.True(SpinWait.SpinUntil(() => later.Done, 60_000));
        Assert.Equal(expected, later.Pixels);
        Assert.Equal(expected, canvas.Read(new(0, 0, 4, 4)));
        Assert.False(canvas.OnPages(out _), "its page still shows the old picture");

        // Run leaves the steps in the list. Without this the earlier blit and copy would be
        // carried out again.
        list.Clear();
        // The part is given in fractions of the picture: the right half of the lower half, which
        // is the green pixel alone.
        list.Blit(FourColours(), target, part: new(0.5f, 0, 0.5f, 0.5f));
        list.Run();
        Assert.All(Shown(target), c => Assert.Equal(green, c));
    });

    /// <summary>The word after "#pass" tells how the pass is blended: "sum" adds to what is there.</summary>
    [Fact]
    public void StepsApplyInTheirOrder() => Card.Run(() =>
    {
        var shader = new Shader("trial", """
            uniform vec4 _Colour;
            uniform vec4 _Row[3];
            #pass sum
            vec4 paint() { return _Colour + _Row[2]; }
            #pass replace
            vec4 paint() { second = vec4(0, 1, 0, 1); return tint; }
            """, _ => null);
        var material = new Material("trial", shader);
        var (first, other) = (new RenderTexture(8, 2, PixelKind.Data), new RenderTexture(8, 2, PixelKind.Data));
        var mesh = new Mesh();
        // One unit is one pixel here, so the square covers the left half of the 8 by 2 target and
        // leaves the right half clear.
        mesh.SetPositions([new(0, 0, 0), new(4, 0, 0), new(4, 2, 0), new(0, 2, 0)]);
        mesh.SetIndices((ReadOnlySpan<ushort>)[0, 1, 2, 0, 2, 3]);

        var list = new CommandList();
        list.SetTarget(first);
        list.ClearColor(Color.Clear);
        list.SetGlobal(Shaders.Id("_Colour"), new Vector4(0.2f, 0, 0, 1));
        // Only the third element is meant to be read. The ones in the others would turn up in red
        // and green if the index were wrong.
        list.SetGlobal(Shaders.Id("_Row"), [new Vector4(1), new(1), new(0, 0, 0.4f, 0)]);
        list.Draw(mesh, Matrix4x4.Identity, material);
        // Each draw must use the value set before it in the list: 0.2 + 0.4 gives 0.6 * 255 = 153.
        // If the last value held for both, red would be 204.
        list.SetGlobal(Shaders.Id("_Colour"), new Vector4(0.4f, 0, 0, 1));
        list.Draw(mesh, Matrix4x4.Identity, material);
        list.Run();
        // 0.2 and 0.4 of full red, and twice 0.4 of full blue.
        Assert.Equal([new(153, 0, 204), new(0, 0, 0, 0)], Corners(first));

        // Into two targets at once, with the mesh moved and its corners coloured.
        mesh.SetColors([new Color32(255, 0, 0), new(255, 0, 0), new(255, 0, 0), new(255, 0, 0)]);
        list.Clear();
        list.SetTarget(first, other);
        // Moved by 4, the square covers the right half. The first target isn't cleared, so its
        // left corner must still show the earlier sum.
        list.Draw(mesh, Matrix4x4.CreateTranslation(4, 0, 0), material, pass: 1);
        list.Run();
        Assert.Equal([new(153, 0, 204), new(255, 0, 0)], Corners(first));
        Assert.Equal([new(0, 0, 0, 0), new(0, 255, 0)], Corners(other));

        static Color32[] Corners(RenderTexture target) => [Shown(target)[0], Shown(target)[^1]];
    });

    [Fact]
    public void ASwitchTakesItsPartIntoEveryShaderThatAsksForIt() => Card.Run(() =>
    {
        const string TEXT = "vec4 paint() {\n#ifdef TRIAL\n return vec4(0, 1, 0, 1);\n#endif\n return vec4(1, 0, 0, 1);\n}";
        var material = new Material("trial", new("trial", TEXT, _ => null));
        var target = new RenderTexture(1, 1, PixelKind.Data);
        var list = new CommandList();
        list.SetTarget(target);
        // Recorded once and run three times, so the switch has to be heeded when the list runs,
        // not when it is filled.
        list.Fill(material);
        // The last false checks that the part also goes away again.
        foreach (bool on in (bool[])[false, true, false])
        {
            Shaders.Switch("TRIAL", on);
            list.Run();
            Assert.Equal(on ? new Color32(0, 255, 0) : new(255, 0, 0), Shown(target)[0]);
        }
    });

    [Fact]
    public void TheScreenIsTheSameWhicheverWayItIsCaptured() => Card.Run(() =>
    {
        var mesh = new Mesh();
        mesh.SetPositions([new(0, 0, 0), new(40, 0, 0), new(40, 20, 0), new(0, 20, 0)]);
        mesh.SetIndices((ReadOnlySpan<ushort>)[0, 1, 2, 0, 2, 3]);
        var list = new CommandList();
        list.SetTarget(null);
        list.ClearColor((Color)green);
        list.Draw(mesh, Matrix4x4.Identity, new("trial", new("trial", "vec4 paint() { return vec4(0.5, 0, 0, 1); }", _ => null)));
        list.Run();
        var target = new RenderTexture(Display.Width, Display.Height, PixelKind.Data);
        Display.CaptureInto(target);
        var pixels = Shown(target);
        // The square covers only the lower left, so the corners differ. Two blank captures would
        // otherwise count as equal.
        Assert.NotEqual(pixels[0], pixels[^1]);
        // Only the colours are compared, as the alpha left in the target need not be full.
        Assert.Equal(Display.Capture().Pixels.ToArray(), pixels.Select(c => c with { A = 255 }));
    });

    /// <summary>Jet flames and shock waves fill and run a list many times a frame.</summary>
    [Fact]
    public void ARepeatedListAllocatesNothing() => Card.Run(() =>
    {
        var (list, mesh, own) = (new CommandList(), new Mesh(), new MaterialValues());
        var (target, canvas, moving) = (new RenderTexture(8, 8), new Texture(8, 8), new Texture(4, 4));
        // Large enough for the biggest mesh. The sizes run from 40 to 400 in steps of 40 and start
        // over at frame 10.
        var corners = new Vector3[400];
        ushort[] triangle = [0, 1, 2];
        var material = new Material("trial", new("trial", """
            uniform vec4 _Tone, _Row[24];
            vec4 paint() { return picture() * _Tone + _Row[3]; }
            """, _ => null));
        long before = 0;
        for (int frame = 0; frame < 20; frame++)
        {
            // By then each size of the mesh has come once.
            if (frame == 10) before = GC.GetAllocatedBytesForCurrentThread();
            // A changed pixel in each frame makes Apply and the page do real work every time.
            moving.Pixels[frame % 16] = red;
            moving.Apply();
            _ = moving.OnPages(out _);
            own.Clear();
            own.Set(Shaders.MainTexture, moving);
            // Views the corners' memory as Vector4, so that no array has to be made for the 24
            // values.
            own.Set(Shaders.Id("_Row"), MemoryMarshal.Cast<Vector3, Vector4>(corners)[..24]);
            mesh.SetPositions(corners.AsSpan(0, 40 * (frame % 10 + 1)));
            mesh.SetIndices(triangle);
            list.Clear();
            list.SetTarget(target);
            list.ClearColor(Color.Clear);
            list.SetGlobal(Shaders.Id("_Tone"), new Vector4(frame));
            list.Draw(mesh, Matrix4x4.Identity, material, pass: 0, own);
            list.Copy(target, canvas);
            list.Run();
        }
        // Run carries out every step on one thread, so this thread's counter covers the whole
        // loop.
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    });

    [Fact]
    public void PagesKeepTheirPicturesWhenTheyGrow() => Card.Run(() =>
    {
        var small = FourColours();
        Assert.True(small.OnPages(out var place));
        // Large enough that each needs a layer of its own. The five that stay are more than the pages have room for at first.
        for (int i = 0; i < 9; i++)
        {
            var large = new Texture(Pages.SIZE, Pages.SIZE);
            Assert.True(large.OnPages(out _));
            large.DiscardNow();
            // After rounds 0, 2, 4, 6 and 8 a texture stays on the pages, while the larger ones
            // are given up at once.
            if (i % 2 == 0) Assert.True(new Texture(Pages.SIZE - 2, Pages.SIZE - 2).OnPages(out _));
        }
        // Reads the page straight, without the engine's own lookup. With a place of (10, 20),
        // target pixel (1, 0) has its centre at (1.5, 0.5) and reads (11.5, 20.5), the small
        // picture's second pixel.
        var trial = new Material("trial", new("trial", """
            #pass replace
            vec4 paint() { return texture(pages, vec3((gl_FragCoord.xy + tint.xy) / PAGES, tint.z)); }
            """, _ => null));
        var target = new RenderTexture(2, 2);
        Gl.DrawInto(target);
        // One unit spans both pixels each way, so the unit square fills the target.
        View.Set(View.Flat(width: 1, height: 1, pixelsWide: 2, pixelsHigh: 2));
        var quad = new Mesh();
        quad.SetPositions([new(0, 0, 0), new(1, 0, 0), new(1, 1, 0), new(0, 1, 0)]);
        // The place travels as the corners' colour. It is the same at all four, so it stays
        // constant across the square, and a Vector4 can hold values above 1.
        var at = new Vector4(place.X, place.Y, place.Layer, 0);
        quad.SetColors([at, at, at, at]);
        quad.SetIndices((ReadOnlySpan<ushort>)[0, 1, 2, 0, 2, 3]);
        trial.Use(0, PictureFrom.Pages).PutAt(Matrix4x4.Identity);
        quad.Draw();
        Assert.Equal([red, green, blue, grey], Shown(target));
    });
}
