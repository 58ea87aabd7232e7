namespace Tarnwel.Engine;

public sealed class Font : Asset
{
    internal Font(string name) => Name = name;

    /// <summary>The glyphs' texture was made anew; laid-out texts are stale.</summary>
    public static event Action<Font>? Rebuilt;

    /// <summary>Keeps hard pixels.</summary>
    public bool Pixelated { get; set; }
    public bool Has(int codePoint) => false;

    /// <summary>The first of these that the system has, else the interface's own.</summary>
    public static Font OfSystem(params ReadOnlySpan<string> names) { Rebuilt?.Invoke(new("")); return new(""); }
}
