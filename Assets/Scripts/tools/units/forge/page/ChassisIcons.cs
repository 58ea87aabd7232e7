namespace Tarnwel;

/// <summary>Small white icons of gaits and of the bodies' tools, each made when it is first asked for.</summary>
public static partial class ChassisIcons
{
    /// <summary>Side of an icon in pixels.</summary>
    public const int SIZE = 12;

    [Lasting(Because.ASSET)] static readonly Dictionary<string, Sprite> made = [];

    /// <summary>The icon for a key; null if it has no drawing.</summary>
    public static Sprite Of(string key)
    {
        if (string.IsNullOrEmpty(key) || !ART.TryGetValue(key, out string[] rows)) return null;
        if (made.TryGetValue(key, out var known) && known.Lives()) return known;
        var picture = Texture.Painted("chassis_icon_" + key, SIZE, SIZE,
            (x, y) => new Color32(255, 255, 255, (byte)(rows[SIZE - 1 - y][x] == '#' ? 255 : 0)));
        return made[key] = Sprite.Whole(picture, new(0.5f), pixelsPerUnit: 100);
    }
}
