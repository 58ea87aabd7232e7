using System.Globalization;

namespace Tarnwel.Engine;

/// <summary>A character that is shown, with its font and size. Its colour is used only if a tag gave it one.</summary>
struct ScannedCharacter
{
    public char Letter;
    public bool Colored;
    public Color32 Color;

    /// <summary>Pixels by which the character moves the cursor.</summary>
    public float Advance;
    public SizedFont Font;
}

/// <summary>Turns a text with tags into the characters that are shown. One is kept and used again for every text.</summary>
sealed class TextScan
{
    /// <summary>Maximum number of tags of one kind within each other; the values of deeper ones are ignored.</summary>
    const int DEPTH = 16;

    readonly Color32[] colors = new Color32[DEPTH];

    /// <summary>Sizes of the open tags, before the text's Scale.</summary>
    readonly int[] sizes = new int[DEPTH];

    // Numbers of open tags for colour, size and bold letters.
    int colored, sized, bold;
    SizedFont font = null!;

    public ScannedCharacter[] Characters = new ScannedCharacter[256];

    /// <summary>Number of characters in the last text that was read. What follows them in the array is old.</summary>
    public int Count;

    /// <summary>Reads a text into <see cref="Characters"/>; returns false if there is no font to measure with.</summary>
    public bool Read(ReadOnlySpan<char> text, in TextSettings settings)
    {
        Count = colored = sized = bold = 0;
        if (settings.Letters(settings.Size, settings.Bold) is not { } letters) return false;
        font = letters;
        if (Characters.Length < text.Length) Array.Resize(ref Characters, Math.Max(text.Length, Characters.Length * 2));
        for (int i = 0; i < text.Length; i++)
        {
            if (settings.Rich && text[i] == '<' && ReadTag(text[(i + 1)..], settings) is > 0 and var length) i += length;
            else Add(text[i]);
        }
        return true;
    }

    void Add(char letter)
    {
        ref ScannedCharacter next = ref Characters[Count++];
        next.Letter = letter;
        next.Font = font;
        next.Advance = font.Advance(letter);
        next.Colored = colored > 0;
        if (next.Colored) next.Color = colors[Math.Min(colored, DEPTH) - 1];
    }

    /// <summary>Reads a tag and returns how many characters it takes after its "&lt;"; 0 if it is no tag, but text.</summary>
    int ReadTag(ReadOnlySpan<char> text, in TextSettings settings)
    {
        int end = text.IndexOf('>');
        if (end <= 0) return 0;
        ReadOnlySpan<char> tag = text[..end];
        if (!Take(tag)) return 0;
        int size = sized > 0 ? sizes[Math.Min(sized, DEPTH) - 1] : settings.Size;
        font = settings.Letters(size, settings.Bold || bold > 0)!;
        return end + 1;
    }

    bool Take(ReadOnlySpan<char> tag)
    {
        switch (tag)
        {
            case "b": bold++; return true;
            case "/b": bold = Math.Max(0, bold - 1); return true;
            case "/size": sized = Math.Max(0, sized - 1); return true;
            case "/color": colored = Math.Max(0, colored - 1); return true;
        }
        if (tag.StartsWith("size=") && int.TryParse(tag[5..], NumberStyles.None, CultureInfo.InvariantCulture, out int size))
        {
            if (sized++ < DEPTH) sizes[sized - 1] = size;
            return true;
        }
        if (!tag.StartsWith("color=") || !TryColor(tag[6..], out Color32 color)) return false;
        if (colored++ < DEPTH) colors[colored - 1] = color;
        return true;
    }

    static bool TryColor(ReadOnlySpan<char> text, out Color32 color)
    {
        color = default;
        if (text.Length is not (7 or 9) || text[0] != '#') return false;
        if (!uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint bits)) return false;
        if (text.Length == 7) bits = bits << 8 | 255;
        color = new((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
        return true;
    }
}
