using System.Globalization;

namespace Tarnwel;

// The handles on the enlarged backpacks. Humped shapes and every pivot are measured from the side that lies on the wearer's back,
// the rest from the pack's middle.
public sealed partial class PackStand
{
    public enum Grip { None = -1, Top, Bottom, BottomRound, TopRound, Inlet, Hump0, Hump1, Hump2, Hump3, Pivot }

    /// <summary>Number of the handles from Hump0 on.</summary>
    const int HUMP_GRIPS = 4;

    /// <summary>Pixels above the top at which the inlet's handle lies.</summary>
    const float INLET_UP = 2;

    /// <summary>Lists a shape's handles in the order in which they are drawn, and searched for the pointer.</summary>
    public static IEnumerable<Grip> GripsOf(PackShape shape)
    {
        for (var grip = Grip.Top; grip <= Grip.Inlet; grip++) yield return grip;
        for (int k = 0; k < Math.Min(shape.Hump?.Length ?? 0, HUMP_GRIPS); k++) yield return Grip.Hump0 + k;
        yield return Grip.Pivot;
    }

    /// <summary>Returns a handle's place in pixels from the lower left corner of the pack's cavity.</summary>
    public static Vector2 GripAt(Backpack pack, Grip grip)
    {
        var shape = pack.Shape;
        float width = pack.Sim.W;
        if (grip == Grip.Pivot) return new(width - shape.Pivot.X, shape.Pivot.Y);
        if (shape.IsHump)
            return grip switch
            {
                Grip.Top         => new(width - shape.Lid, shape.Height),
                Grip.Bottom      => new(width - shape.Floor, 0),
                Grip.BottomRound => new(width, shape.BottomRound),
                Grip.TopRound    => new(width, shape.Height - shape.TopRound),
                Grip.Inlet       => new(shape.ThroatX + shape.Inlet / 2, shape.Height + INLET_UP),
                _                => new(width - shape.Hump[grip - Grip.Hump0].X, shape.Hump[grip - Grip.Hump0].Y),
            };
        // The cavity is mirrored when the pack faces left; "side" turns with it, so that each handle stays on its side of the screen.
        float middle = width / 2, side = pack.Facing > 0 ? 0.5f : -0.5f;
        return grip switch
        {
            Grip.Top         => new(middle + side * shape.TopWidth, shape.Height),
            Grip.Bottom      => new(middle + side * shape.BottomWidth, 0),
            Grip.BottomRound => new(middle - side * shape.BottomWidth, shape.BottomRound),
            Grip.TopRound    => new(middle - side * shape.TopWidth, shape.Height - shape.TopRound),
            _                => new(middle + side * shape.Inlet, shape.Height + INLET_UP),
        };
    }

    static Vector2 GripWorld(Carrier carrier, Grip grip) =>
        carrier.Lens.Position + LENS * carrier.Pack.CanvasPoint(GripAt(carrier.Pack, grip));

    public static string GripName(Grip grip, PackShape s) => (grip, s.IsHump) switch
    {
        (Grip.Pivot, _)           => $"Точка опоры: от спинки {N(s.Pivot.X)} · от дна {N(s.Pivot.Y)}",
        (Grip.Inlet, _)           => $"Горловина {N(s.Inlet)}",
        (Grip.Top, true)          => $"Крышка {N(s.Lid)} · высота {N(s.Height)}",
        (Grip.Bottom, true)       => $"Дно {N(s.Floor)}",
        (Grip.BottomRound, true)  => $"Скругление у спинки внизу {N(s.BottomRound)}",
        (Grip.TopRound, true)     => $"Скругление у спинки вверху {N(s.TopRound)}",
        (Grip.Top, false)         => $"Ширина поверху {N(s.TopWidth)} · высота {N(s.Height)}",
        (Grip.Bottom, false)      => $"Ширина понизу {N(s.BottomWidth)}",
        (Grip.BottomRound, false) => $"Скругление дна {N(s.BottomRound)}",
        (Grip.TopRound, false)    => $"Скругление верха {N(s.TopRound)}",
        _                         => HumpName(grip - Grip.Hump0, s.Hump[grip - Grip.Hump0]),
    };

    static string HumpName(int k, Vector2 p) => $"Горб, точка {k + 1}: от спинки {N(p.X)} · высота {N(p.Y)}";

    /// <summary>Writes a number, with tenths if it has any.</summary>
    static string N(float v) => v.ToString("0.#", CultureInfo.InvariantCulture);
}
