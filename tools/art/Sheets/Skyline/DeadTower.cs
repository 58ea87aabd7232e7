namespace Tarnwel.Art;

/// <summary>
/// A tower of the dead cities, seen from its lit corner: storeys and bays, of which some have lost their windows, some their
/// walls, and the highest everything but the frame.
/// </summary>
sealed record DeadTower(int Left, int Wide, int Tall, int Seed)
{
    const int STOREY = 9, BAY = 7;

    /// <summary>Pixels from the ground line up to what the tower stands on.</summary>
    public int Low { get; init; }

    /// <summary>Pixels by which the tower leans to the right for each one of height.</summary>
    public float Lean { get; init; }

    /// <summary>Pixels by which the floors drop for each one to the right.</summary>
    public float Drop { get; init; }

    /// <summary>How badly the tower is ruined, from 0 to 1.</summary>
    public float Ruin { get; init; } = 0.4f;

    /// <summary>The side on which the crown was torn away: −1 for the left, 1 for the right.</summary>
    public int TornSide { get; init; } = 1;

    /// <summary>
    /// A hole right through the tower: its middle, counted from the tower's lower left corner, and the radius within which
    /// at most the frame is left. No hole if Size is 0.
    /// </summary>
    public (int X, int Y, int Size) Hole { get; init; }

    public Ramp Stone { get; init; } = FarRamps.Slab;

    /// <summary>Width of the tower's front; the rest is the side in the shade.</summary>
    int Front => Wide * 7 / 10 / BAY * BAY;

    public void Paint(Canvas c)
    {
        for (int x = 0; x < Wide; x++)
        {
            int bay = x / BAY, top = Crown(bay), stub = x % BAY == 0 ? (int)(Noise.Roll(bay, 3, Seed) * STOREY * 1.4f) : 0;
            for (int y = 0; y < top + stub; y++)
                if (ToneAt(x, y, top) is { } tone) Dot(c, x, y, tone);
            if (Noise.Roll(bay, 4, Seed) < Ruin && x % BAY == 3) Dangle(c, x, top, bay);
        }
    }

    void Dot(Canvas c, int x, int y, int tone) =>
        c.Dot(Left + x + MathF.Round(y * Lean), Low + y - MathF.Round(x * Drop), Stone, tone);

    /// <summary>Height at which a bay ends, always with a whole storey: the nearer to the torn side, the lower.</summary>
    int Crown(int bay)
    {
        float aside = bay * BAY / (float)Wide, gone = TornSide > 0 ? aside : 1 - aside;
        float lost = Ruin * Tall * 0.55f * gone * gone * (0.6f + 0.8f * Noise.Roll(bay, 1, Seed));
        return Math.Max(1, (int)(Tall - lost) / STOREY) * STOREY + 1;
    }

    /// <summary>Tone of a pixel of the tower; null where nothing is left of it.</summary>
    int? ToneAt(int x, int y, int top)
    {
        bool side = x >= Front, column = x % BAY == 0 || x == Wide - 1, slab = y % STOREY == 0;
        int bay = x / BAY, storey = y / STOREY, shade = side ? 1 : 0;
        float hurt = Hurt(bay, storey, top), fate = Noise.Hash(bay, storey, Seed + 5);
        if (hurt > 1.5f) return null;
        if (y >= top) return column ? Tone.Outline : null;
        if (x == 0) return Tone.High;
        if (y == top - 1) return Tone.High - 2 * shade;
        if (slab) return hurt > 1.2f && fate < 0.4f ? null : Tone.Lit - 2 * shade;
        if (column) return hurt > 0.9f ? Tone.Shadow : Tone.Base - shade;

        // The sky shows through the bare frame, and where the walls are gone, the dark of the rooms.
        if (hurt > 0.9f) return null;
        if (hurt + fate * 0.5f > 0.75f) return y % STOREY == 1 ? Tone.Shadow : Tone.Outline;
        int u = x % BAY, v = y % STOREY;
        bool window = (Seed % 3) switch
        {
            0 => v is > 2 and < 7 && (side ? u is 2 or 3 or 5 : u is > 1 and < 6),
            1 => v is > 3 and < 7 && bay % 4 != 3,
            _ => v > 1 && u is 3 or 4,
        };
        if (!window) return (storey % 7 == 6 ? Tone.Lit : Tone.Base) - shade;
        return fate > 0.9f ? Tone.Lit - shade : v == 6 ? Tone.Outline : fate > 0.5f ? Tone.Shadow : Tone.Outline;
    }

    /// <summary>
    /// Damage at a window: 0 where the building is whole, 1 where only the frame is left, 2 in the middle of the hole.
    /// </summary>
    float Hurt(int bay, int storey, int top)
    {
        float below = top - storey * STOREY, crown = Ruin * Math.Max(0, 1 - below / (Tall * 0.45f)) * 1.5f;
        float hurt = crown * (0.4f + 0.9f * Noise.Hash(bay, storey, Seed + 9));
        if (Hole.Size == 0) return hurt;
        float off = new Vector2((bay + 0.5f) * BAY - Hole.X, (storey + 0.5f) * STOREY - Hole.Y).Length() / Hole.Size;
        return Math.Max(hurt, (2.1f - 1.1f * off) * (0.85f + 0.3f * Noise.Hash(bay, storey, Seed + 11)));
    }

    /// <summary>Steel that still hangs from the edge of a broken floor.</summary>
    void Dangle(Canvas c, int x, int top, int bay)
    {
        int length = 3 + (int)(9 * Noise.Roll(bay, 5, Seed));
        for (int i = 0; i < length; i++) Dot(c, x + i / 3, top + 2 - i, Tone.Outline);
    }
}
