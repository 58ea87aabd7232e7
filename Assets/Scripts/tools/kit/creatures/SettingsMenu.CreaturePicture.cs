namespace Tarnwel;

public sealed partial class SettingsMenu
{
    /// <summary>The portrait of a creature that the unit designer can put together, or else its head; none without either.</summary>
    public static Sprite CreaturePicture(UnitFit.Kit kit, out bool flip)
    {
        flip = false;
        foreach (var kind in BeastParts.Kinds)
            if (kind.Title == kit.Title && AssemblyMenu.First(kind.Portrait) is { } portrait) return portrait;
        if (kit.Make == null) return null;
        var shape = kit.Make();
        flip = shape.Mirror;
        return AssemblyMenu.First(string.IsNullOrEmpty(shape.Head) ? shape.Chassis : shape.Head);
    }
}
