namespace Tarnwel.Engine;

/// <summary>
/// Letters for texts. A letter that a font lacks is taken from the interface's own font or, if that lacks it too, from one of the
/// system's.
/// </summary>
public sealed class Font : Asset
{
    readonly FontFace face;
    readonly FontFace? bold;
    readonly Dictionary<int, SizedFont> sizes = [];
    readonly GlyphSheet sheet;

    /// <summary>What At returned last, and its key in <see cref="sizes"/>.</summary>
    SizedFont? last;
    int lastKey = -1;

    Font(string name, FontFace face, FontFace? bold = null)
    {
        Name = name;
        this.face = face;
        this.bold = bold;
        sheet = new(this);
    }

    /// <summary>Raised when the letters' texture was made again, so that texts must be drawn again.</summary>
    public static event Action<Font>? Rebuilt;

    /// <summary>True for letters with hard pixels instead of soft edges.</summary>
    public bool Pixelated
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            sheet.SetFilter(value ? Filtering.Point : Filtering.Smooth);
        }
    }

    internal GlyphSheet Sheet => sheet;

    /// <summary>Throws when the bytes are no font.</summary>
    internal static Font FromFile(string name, byte[] bytes) => new(name, new FontFace(bytes));

    public bool Has(int codePoint) => face.GlyphOf(codePoint) != 0;

    /// <summary>The first of these fonts that the system has and that can be read, else the interface's own.</summary>
    public static Font? OfSystem(params ReadOnlySpan<string> names)
    {
        foreach (string name in names)
            if (SystemFonts.Read(SystemFonts.Find(name)) is { } face)
                return new(name, face, SystemFonts.Read(SystemFonts.FindBold(name)));
        return Standard;
    }

    /// <summary>The interface's own font, for texts without one; without its file any that the system has.</summary>
    public static Font? Standard => field.Alive() ?? (field = Assets.Load<Font>("Fonts/Builtin") ?? AnyOfSystem());

    static Font? AnyOfSystem() =>
        SystemFonts.Any() is { } file ? FromFile(Path.GetFileNameWithoutExtension(file), File.ReadAllBytes(file)) : null;

    /// <summary>Returns the font's letters in a size, plain or bold.</summary>
    internal SizedFont At(int pixels, bool isBold)
    {
        int key = pixels * 2 + (isBold ? 1 : 0);
        if (key == lastKey) return last!;
        if (!sizes.TryGetValue(key, out SizedFont? size))
            sizes[key] = size = new(this, isBold ? bold ?? face : face, pixels, smeared: isBold && bold == null);
        (last, lastKey) = (size, key);
        return size;
    }

    /// <summary>The font file to draw a letter with: the wanted one, else the first other one that has the letter.</summary>
    internal FontFace FaceWith(char c, FontFace wanted)
    {
        if (wanted.GlyphOf(c) != 0) return wanted;
        if (face.GlyphOf(c) != 0) return face;
        if (Standard is { } own && own.face.GlyphOf(c) != 0) return own.face;
        return SystemFonts.FaceWith(c) ?? wanted;
    }

    internal void TellRebuilt() => Rebuilt?.Invoke(this);

    internal override void Destroy()
    {
        sheet.Texture.Discard();
        base.Destroy();
    }
}
