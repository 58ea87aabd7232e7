namespace Game.Tests.Drawn;

/// <summary>The pixels of a drawn frame, row 0 at the bottom.</summary>
sealed record Photo(Color32[] Pixels, int Width, int Height)
{
    /// <summary>Steps of a colour channel that the eye doesn't notice.</summary>
    const int UNNOTICED = 6;

    /// <summary>A frame with no more colours than this counts as blank.</summary>
    const int FEW_COLORS = 40;

    static readonly Color32 WHITE = new(255, 255, 255), BLACK = new(0, 0, 0);

    public static Photo OfScreen() => Of(Display.Capture());

    /// <summary>Takes the pixels out of a picture, and discards the picture.</summary>
    public static Photo Of(Texture picture)
    {
        var photo = new Photo(picture.Pixels.ToArray(), picture.Width, picture.Height);
        picture.DiscardNow();
        return photo;
    }

    /// <summary>Whether nothing seems to be drawn: the frame is black, white, or has few colours.</summary>
    public bool Blank => !Pixels.Select(p => (p.R >> 3, p.G >> 3, p.B >> 3)).Distinct().Skip(FEW_COLORS).Any();

    /// <summary>White where the other photo differs from this one, though a twin of this one doesn't; black elsewhere.</summary>
    public Photo Changes(Photo other, Photo twin) => this with
    {
        Pixels = [.. Pixels.Select((p, i) => Differ(p, other.Pixels[i]) && !Differ(p, twin.Pixels[i]) ? WHITE : BLACK)],
    };

    /// <summary>Number of white pixels that are at most "reach" pixels from a place, both across and up.</summary>
    public int WhiteNear(Vector2 at, float reach) =>
        Pixels.Where((p, i) => p.R == 255 && Math.Abs(i % Width - at.X) <= reach && Math.Abs(i / Width - at.Y) <= reach).Count();

    static bool Differ(Color32 a, Color32 b) =>
        Math.Max(Math.Abs(a.R - b.R), Math.Max(Math.Abs(a.G - b.G), Math.Abs(a.B - b.B))) > UNNOTICED;

    /// <summary>Writes the photo among the results of the run, and returns its file.</summary>
    public string Keep(string name)
    {
        string file = Path.Combine(Directory.CreateDirectory(Project.In("TestResults", "Scenes")).FullName, name + ".png");
        File.WriteAllBytes(file, Texture.EncodePng(Pixels, Width, Height));
        return file;
    }
}
