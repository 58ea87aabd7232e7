using static Tarnwel.Art.FarRamps;

namespace Tarnwel.Art;

/// <summary>
/// The metal sheets that a hull, a boiler or a wall is covered with. They run in long strakes around its body, and where they
/// have come off, its ribs stand in front of the dark inside.
/// </summary>
/// <param name="Strakes">Number of strakes.</param>
/// <param name="SheetLength">Length of a sheet in pixels.</param>
sealed record FarSkin(int Strakes, int SheetLength, int Seed)
{
    /// <summary>Pixels from one of the body's frames, its ribs, to the next.</summary>
    const int FRAMES = 8;

    /// <summary>Whether the strakes run upward instead of along the body.</summary>
    public bool Upright { get; init; }

    /// <summary>Whether the strakes grow narrow towards the edges, as on a round body.</summary>
    public bool Round { get; init; } = true;

    /// <summary>How worn the skin is: up to 0.18 no sheet comes off by itself, at 1 most do. Wounds are places where more do.</summary>
    public float Bare { get; init; } = 0.2f;
    public (float X, float Y, float Size)[] Wounds { get; init; } = [];

    public void Cover(Piece p, Form body)
    {
        var cells = Piece.Cells(body).ToHashSet();
        var spans = cells.GroupBy(c => Upright ? c.Y : c.X)
            .ToDictionary(line => line.Key, line => (line.Min(Across), line.Max(Across) + 1));
        foreach (var (x, y) in cells)
        {
            var sheet = SheetAt(x, y);
            bool seam = SheetAt(x, y - 1).Strake != sheet.Strake || SheetAt(x - 1, y).Strake != sheet.Strake;
            bool joint = SheetAt(x - 1, y).Number != sheet.Number || SheetAt(x, y - 1).Number != sheet.Number;
            if (Uncovered(x, y))
            {
                bool frame = (Upright ? y : x) % FRAMES == 0, shaded = !Uncovered(x, y + 2) || !Uncovered(x - 2, y);
                p.Dot(x, y, frame || seam ? Iron : Indoors, (frame ? 3 : seam ? 2 : 1.5f) - (shaded ? 1 : 0));
            }
            else if (seam || joint && Noise.Hash(sheet.Strake, sheet.Number, Seed + 2) > 0.35f) Brighten(-0.5f);
            else if (Uncovered(x, y - 1) || Uncovered(x + 1, y)) Brighten(1);
            else if (Rusts(x, y)) Brighten(-0.5f);

            void Brighten(float by) => p.Brighten(Form.Box(x, y, 1, 1), by);
        }

        int Across((int X, int Y) c) => Upright ? c.X : c.Y;

        // Whether the sheet over a pixel has come off. Such holes end less straight than the sheets were laid.
        bool Uncovered(int x, int y)
        {
            float ragged = Upright ? Noise.At(x * 0.35f, y * 0.1f, Seed + 7) : Noise.At(x * 0.1f, y * 0.35f, Seed + 7);
            return IsOff(SheetAt(x, y, shift: 9 * ragged));
        }

        // Finds the sheet that covers a pixel; its strake is −1 outside the body. "shift" moves the sheets' ends by some pixels.
        (int Strake, int Number) SheetAt(int x, int y, float shift = 0)
        {
            if (!cells.Contains((x, y)) || !spans.TryGetValue(Upright ? y : x, out var span)) return (-1, 0);
            float share = (Across((x, y)) + 0.5f - span.Item1) / (span.Item2 - span.Item1);
            if (Round) share = MathF.Asin(Math.Clamp(2 * share - 1, -1, 1)) / MathF.PI + 0.5f;
            int strake = (int)(share * Strakes);
            return (strake, (int)MathF.Floor(((Upright ? y : x) + shift) / SheetLength + Noise.Roll(strake, 1, Seed)));
        }

        bool IsOff((int Strake, int Number) sheet)
        {
            if (sheet.Strake < 0) return false;
            float along = (sheet.Number + 0.5f - Noise.Roll(sheet.Strake, 1, Seed)) * SheetLength;
            float gone = Bare * 1.5f * Noise.At(along * 0.021f, sheet.Strake * 0.4f, Seed + 3);
            foreach (var (x, y, size) in Wounds)
            {
                float across = (sheet.Strake + 0.5f) / Strakes, at = Upright ? x : y;
                float low = Upright ? body.Min.X : body.Min.Y, high = Upright ? body.Max.X : body.Max.Y;
                var off = new Vector2(along - (Upright ? y : x), low + across * (high - low) - at);
                gone += Math.Max(0, 1.1f - off.Length() / size);
            }
            return gone + 0.35f * Noise.Hash(sheet.Strake, sheet.Number, Seed + 4) > 0.62f;
        }

        // Long stains that begin at a seam.
        bool Rusts(int x, int y) => Noise.At(x * 0.45f, y * 0.05f, Seed + 5) * Noise.At(x * 0.04f, y * 0.04f, Seed + 6) > 0.36f;
    }
}
