namespace Tarnwel.Engine;

public sealed class Font : Asset
{
    internal Font(string name) => Name = name;

    /// <summary>A TrueType or OpenType file; throws when it is damaged.</summary>
    internal static Font? FromFile(string name, byte[] file) => null;

    /// <summary>The glyphs' texture was made anew; laid-out texts are stale.</summary>
    public static event Action<Font>? Rebuilt;

    /// <summary>Keeps hard pixels.</summary>
    public bool Pixelated { get; set; }
    public bool Has(int codePoint) => false;

    /// <summary>The first of these that the system has, else the interface's own.</summary>
    public static Font OfSystem(params ReadOnlySpan<string> names) { Rebuilt?.Invoke(new("")); return new(""); }
}
