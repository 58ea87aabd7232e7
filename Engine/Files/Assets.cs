namespace Tarnwel.Engine;

/// <summary>What the game looks up by name, without extension: pictures, sounds, materials, fonts, texts.</summary>
public static class Assets
{
    /// <summary>Texture, Sprite, AudioClip, Material, Font, string or byte[]; null when there is none.</summary>
    public static T? Load<T>(string path) where T : class => null;

    /// <summary>All slices of a sheet, or all things of a folder.</summary>
    public static T[] LoadAll<T>(string path) where T : class => [];
    public static Loading<T> LoadLater<T>(string path) where T : class => new();
    public static void Unload(Asset asset) { }
}

/// <summary>A thing on its way from the disk; ask each frame.</summary>
public sealed class Loading<T> where T : class
{
    public bool Done { get; internal set; }
    public T? Result { get; internal set; }
}
