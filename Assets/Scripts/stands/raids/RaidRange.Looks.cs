namespace Tarnwel;

// Measures the room that each creature takes by its opaque pixels.
public sealed partial class RaidRange
{
    /// <summary>Left, right and upper end of a creature's opaque pixels, counted from the point between its feet.</summary>
    /// <param name="Odd">Whether its main picture is an odd number of pixels wide, and so is drawn half a pixel aside.</param>
    readonly record struct Look(float Lo, float Hi, float Top, bool Odd)
    {
        /// <summary>None is where measuring starts, without a pixel yet; Plain stands in for a creature without pictures.</summary>
        public static readonly Look None = new(float.MaxValue, float.MinValue, 0, Odd: false), Plain = new(-8, 8, 16, Odd: false);

        public bool Empty => Lo > Hi;
        public float Width => Hi - Lo;

        /// <summary>Returns the same look, widened by a picture whose pivot lies at a point.</summary>
        public Look With(Sprite sprite, Vector2 at)
        {
            if (!sprite.Lives()) return this;
            var size = sprite.Rect.Size;
            var ((x0, x1), (_, y1)) = (Tex.InkX(sprite), Tex.Ink(sprite));
            if (x0 < 0) (x0, x1) = (0, (int)size.X - 1);
            if (y1 < 0) y1 = (int)size.Y - 1;
            var corner = at - sprite.PivotPixels;
            return this with
            {
                Lo = Math.Min(Lo, corner.X + x0), Hi = Math.Max(Hi, corner.X + x1 + 1), Top = Math.Max(Top, corner.Y + y1 + 1),
            };
        }
    }

    readonly Dictionary<string, Look> looks = [];

    Look LookOf(RaidPlan.Exit exit)
    {
        string key = SheetOf(exit);
        if (exit is { Body: { } body, Chassis: { } chassis }) key += $"|{body.Sheet}|{chassis.Sheet}";
        return looks.TryGetValue(key, out var known) ? known : looks[key] = MeasureLook(exit);
    }

    static Look MeasureLook(RaidPlan.Exit exit)
    {
        bool built = exit is { Body: not null, Chassis: not null };
        var main = Tex.One(built ? exit.Chassis.Sheet : SheetOf(exit));
        var look = Look.None.With(main, default);
        if (built)
        {
            var kind = exit.Breed.Alien;
            look = look.With(Tex.One(exit.Body.Sheet), kind.BodyMount).With(Tex.One(kind.Head), kind.HeadMount);
        }
        if (look.Empty) look = Look.Plain;
        else if (exit.Breed.Beast is { Mirror: true }) look = look with { Lo = -look.Hi, Hi = -look.Lo };
        return look with { Odd = main.Lives() && (int)main.Rect.W % 2 == 1 };
    }

    /// <summary>Name of a creature's sheet, or of its head's if it is put together from parts.</summary>
    static string SheetOf(RaidPlan.Exit exit)
    {
        if (exit.Breed.Beast is not { } kind) return exit.Breed.Alien?.Head ?? "";
        return string.IsNullOrEmpty(kind.Badge) ? kind.Sheet(exit.Gear, kind.Walk) : kind.Badge;
    }
}
