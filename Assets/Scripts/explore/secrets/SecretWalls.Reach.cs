namespace Tarnwel;

// How far a body reaches ahead and behind is measured once, over all its frames, so that it doesn't tremble at a wall.
public static partial class SecretWalls
{
    /// <summary>Pixels ahead of and behind a body's x.</summary>
    readonly record struct Profile(float Front, float Back)
    {
        /// <summary>Returns the greater reach of the two on each side.</summary>
        public Profile With(Profile other) => new(Math.Max(Front, other.Front), Math.Max(Back, other.Back));
    }

    [Lasting(Because.CACHE)] static readonly Dictionary<WalkerKind, Profile> profiles = [];
    [Lasting(Because.CACHE)] static Profile? astro;

    /// <summary>For each seat how far its backpack has reached at most, and the walker and shape for which that holds.</summary>
    [Party] static readonly (WalkerKind Kind, PackShape Shape, Profile Reach)[] packs =
        new (WalkerKind, PackShape, Profile)[Seat.MAX];

    /// <summary>Measures a walker's outline during the boot.</summary>
    public static void Warm(WalkerKind kind)
    {
        if (kind != null) KindProfile(kind);
    }

    /// <summary>Measures the astronaut's pictures ahead of time, so that his first visit to a room doesn't hold up the game.</summary>
    public static void WarmAstronaut() => astro ??= Measure(["astro_idle", "astro_walk", "astro_run", "astro_look"]);

    /// <summary>Returns how many pixels a body and its backpack reach to the left and to the right of the body's x.</summary>
    static (float Left, float Right) Reach(PlayerBody b, int seat)
    {
        if (b is Astronaut) WarmAstronaut();
        var (front, back) = b switch
        {
            Astronaut => astro.Value,
            Protagonist hero => KindProfile(hero.Kind).With(PackReach(hero, seat)),
            _ => default,
        };
        return b.Facing < 0 ? (front, back) : (back, front);
    }

    static Profile PackReach(Protagonist hero, int seat)
    {
        ref var known = ref packs[seat];
        if (known.Kind != hero.Kind || known.Shape != hero.PackShape) known = (hero.Kind, hero.PackShape, default);
        if (!hero.PackShown) return known.Reach;

        // The backpack turns with the picture, which may be a frame behind the body.
        int way = hero.pack.Facing;
        float a = (hero.pack.Corner.X - hero.X) * way, b = a + hero.pack.CanvasSize.W * way;
        return known.Reach = known.Reach.With(new(Math.Max(a, b), -Math.Min(a, b)));
    }

    static Profile KindProfile(WalkerKind kind)
    {
        if (!profiles.TryGetValue(kind, out var profile)) profiles[kind] = profile = Measure(SheetsOf(kind.Sheet));
        return profile;
    }

    static IEnumerable<string> SheetsOf(WalkerSheet sheet)
    {
        List<string> moves = ["_walk", "_idle", "_start_up", "_start_mid", "_start_down"];
        for (int i = 0; i < (sheet.StopReal?.Length ?? 0); i++) moves.Add($"_stop_{i * sheet.StopEvery:00}");
        return moves.SelectMany(move => new[] { sheet.Prefix + move, sheet.Prefix + "_legs" + move })
            .Concat([sheet.Board, sheet.Tap, sheet.TapLegs, sheet.Ladder]);
    }

    static Profile Measure(IEnumerable<string> names)
    {
        Profile profile = default;
        foreach (string name in names.Where(static name => !string.IsNullOrEmpty(name)))
            foreach (var frame in Tex.Maybe(name) ?? [])
                if (Tex.InkOf(frame) is { W: > 0 } ink)
                    profile = profile.With(new(ink.Right - frame.PivotPixels.X, frame.PivotPixels.X - ink.X));
        return profile;
    }
}
