namespace Tarnwel.Art;

/// <summary>The lit windows of a plane of the backdrop, alone, with their glow in the air. The game shows them at night.</summary>
static class PlaneWindows
{
    /// <summary>Light in the air, in four faint steps.</summary>
    public static readonly Ramp
        WarmAir = new(0x0E0B07, 0x1A140D, 0x291F14, 0x3E2F1E) { Kind = Kind.Aura },
        GreenAir = new(0x050E06, 0x091A0B, 0x0F2911, 0x183E1B) { Kind = Kind.Aura };

    /// <param name="glow">Even number of pixels that the light reaches beyond its window; 0 for windows far away.</param>
    /// <param name="rays">Paints the light that single lamps throw into the air.</param>
    public static Sheet Of(Sheet plane, int glow = 0, Action<Canvas>? rays = null) =>
        new(plane.Name + "_windows", plane.Width, plane.Height, frames: 1, foot: (0, 0),
            (c, _) => Paint(c, plane, (0, 0), glow, rays), tile: true);

    /// <summary>The lit windows of a place that stands alone among the hills.</summary>
    public static Sheet OfPlace(Sheet place) =>
        new(place.Name + "_windows", place.Width, place.Height, frames: 1, place.Foot,
            (c, _) => Paint(c, place, place.Foot, glow: 2, rays: null), outlined: false);

    static void Paint(Canvas c, Sheet plane, (int X, int Y) foot, int glow, Action<Canvas>? rays)
    {
        var whole = plane.Paint()[0];
        rays?.Invoke(c);
        for (int reach = glow; reach >= 0; reach -= 2)
            for (int y = 0; y < plane.Height; y++)
                for (int x = 0; x < plane.Width; x++)
                    if (whole.Cell(x, y, out int tone) is { Kind: Kind.Lamp } lamp)
                    {
                        if (reach == 0) c.Dot(x - foot.X, y - foot.Y, lamp, tone);
                        else Halo(c, x - foot.X, y - foot.Y, reach, lamp == Ramp.Green ? GreenAir : WarmAir,
                            1 + (glow - reach) / 2);
                    }
    }

    static void Halo(Canvas c, int x, int y, int reach, Ramp air, int tone)
    {
        for (int dx = -reach; dx <= reach; dx++)
            for (int dy = -reach; dy <= reach; dy++)
                if (dx * dx + dy * dy <= reach * reach + 1) c.Dot(x + dx, y + dy, air, tone);
    }
}
