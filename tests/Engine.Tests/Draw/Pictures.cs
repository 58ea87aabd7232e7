using System.Runtime.CompilerServices;

namespace Tarnwel.Engine.Tests;

/// <summary>
/// Draws a scene in the real window and compares the middle of the screen with Pictures/NAME.png. When they don't match,
/// TestResults/Pictures keeps what was drawn and, brightened, the difference. A new picture is accepted by copying it over.
/// </summary>
static class Pictures
{
    /// <summary>Steps out of 255 by which a colour may differ, as drivers round it in their own ways.</summary>
    const int STEPS = 3;

    /// <summary>Out of this many pixels one may differ by more: now and then an edge falls into the next pixel.</summary>
    const int STRAY_PIXELS = 2000;

    static readonly string project = Project();
    static string Project([CallerFilePath] string here = "") =>
        Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here), "../../.."));

    /// <summary>Lets tests load the game's own materials.</summary>
    public static void TakeMaterials() => Assets.LookIn(Path.Combine(project, "Assets/Resources"));

    /// <param name="build">Makes the objects; cameras show them as in the game.</param>
    /// <param name="frames">How many are drawn; the last one is compared.</param>
    public static void Compare(string name, int width, int height, Action build, int frames = 1)
    {
        Color32[] drawn = Draw(width, height, build, frames);
        string expected = Path.Combine(project, "tests/Engine.Tests/Pictures", name + ".png");
        var reference = new Texture(1, 1);
        bool there = File.Exists(expected) && reference.Decode(File.ReadAllBytes(expected));
        if (there && (reference.Width, reference.Height) == (width, height) && Matches(drawn, reference.Pixels)) return;

        string kept = Path.Combine(project, "TestResults/Pictures");
        Directory.CreateDirectory(kept);
        File.WriteAllBytes(Path.Combine(kept, name + ".png"), Texture.EncodePng(drawn, width, height));
        if (there && reference.Pixels.Length == drawn.Length)
        {
            byte[] difference = Texture.EncodePng(Difference(drawn, reference.Pixels), width, height);
            File.WriteAllBytes(Path.Combine(kept, name + ".difference.png"), difference);
        }
        Assert.Fail(there ? $"'{name}' looks different: see {kept}." : $"'{name}' has no reference yet: look at {kept}.");
    }

    /// <summary>The middle of the screen after some frames.</summary>
    public static Color32[] Draw(int width, int height, Action build, int frames = 1)
    {
        TakeMaterials();
        Color32[] drawn = null;
        Card.Run(() =>
        {
            using var stage = new Stage(build);
            for (int i = 0; i < frames; i++)
            {
                stage.Frames();
                Graphics.Render();
            }
            Texture screen = Display.Capture();
            drawn = screen.Read(new((screen.Width - width) / 2, (screen.Height - height) / 2, width, height));
            screen.DiscardNow();
        });
        return drawn;
    }

    public static bool Matches(Color32[] drawn, ReadOnlySpan<Color32> expected)
    {
        int strays = 0;
        for (int i = 0; i < drawn.Length; i++)
            if (Apart(drawn[i], expected[i]) > STEPS) strays++;
        return strays <= drawn.Length / STRAY_PIXELS;
    }

    static int Apart(Color32 a, Color32 b) => Math.Max(Math.Abs(a.R - b.R), Math.Max(Math.Abs(a.G - b.G), Math.Abs(a.B - b.B)));

    static Color32[] Difference(Color32[] drawn, ReadOnlySpan<Color32> expected)
    {
        const int BRIGHTER = 8;
        var difference = new Color32[drawn.Length];
        for (int i = 0; i < drawn.Length; i++)
        {
            byte apart = (byte)Math.Min(255, Apart(drawn[i], expected[i]) * BRIGHTER);
            difference[i] = new(apart, apart, apart);
        }
        return difference;
    }
}
