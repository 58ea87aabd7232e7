namespace Tarnwel;

public sealed partial class SettingsMenu
{
    /// <summary>Pictures of heads, cut to what is drawn on their sheets.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<string, Sprite> bareHeads = [];

    /// <summary>
    /// Returns the picture of a creature in the unit designer's list: its portrait; else its head, or all of it if it is drawn in
    /// one piece; null without any.
    /// </summary>
    public static Sprite CreaturePicture(UnitFit.Kit kit, out bool flip)
    {
        flip = false;
        foreach (var kind in BeastParts.Kinds)
            if (kind.Title == kit.Title && AssemblyMenu.First(kind.Portrait) is { } portrait) return portrait;
        if (kit.Make == null) return null;
        var shape = kit.Make();
        flip = shape.Mirror;
        return shape.Whole ? AssemblyMenu.First(shape.Chassis) : BareHead(shape.Head);
    }

    static Sprite BareHead(string sheet)
    {
        if (bareHeads.GetValueOrDefault(sheet) is { } known && known.Lives()) return known;
        if (AssemblyMenu.First(sheet) is not { } head) return null;
        var (x, y, w, h) = Tex.InkOf(head);
        if (w <= 0) return bareHeads[sheet] = head;
        var ink = new Rect(head.Rect.X + x, head.Rect.Y + y, w, h);
        return bareHeads[sheet] = new(head, ink, MIDDLE, head.PixelsPerUnit) { Name = head.Name };
    }
}
