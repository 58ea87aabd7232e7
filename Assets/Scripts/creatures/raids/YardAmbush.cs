namespace Tarnwel;

/// <summary>
/// The ground behind a cave, its yard, belongs to the creatures. If the hero whom the caves watch (<see cref="Prowlers.Prowler"/>)
/// is there at night, they come out of the cave's back.
/// </summary>
sealed class YardAmbush(World w)
{
    /// <summary>Pixels behind the cave at which creatures come out.</summary>
    public const float YARD_OUT = 24;

    /// <summary>Minimum seconds between two creatures of a kind, whatever the settings say.</summary>
    public const float LEAST_GAP = 0.5f;

    /// <summary>Seconds until each kind comes for the hero; null while none may come.</summary>
    float[] rearHeroT;

    /// <summary>Sends creatures after a hero behind a cave at night, and returns true: no cave's front may then send any.</summary>
    /// <param name="x">World x of the hero, or of the pilot who has left his walker.</param>
    public bool RearAmbush(float delta, Protagonist hero, float x)
    {
        bool hunted = hero is { IsWhole: true } && hero.Lives() && w.IsNight && !w.GameOver && !Cheats.Peace && !w.OnStand;
        float den = hunted ? w.DenBehind(x) : float.NaN;
        if (float.IsNaN(den))
        {
            rearHeroT = null;
            return false;
        }
        if (CrowdBehind(Maths.Side(x), den) >= Prowlers.PROWL_CROWD) return true;
        // Pairs of numbers: a kind, and the seconds between two creatures of it; 0 for never.
        float[] kinds = GameConfig.I.yard.nightHero;
        rearHeroT ??= FirstWaits(kinds);
        // A kind that the settings get while the hero is here comes at once.
        if (rearHeroT.Length < kinds.Length / 2) Array.Resize(ref rearHeroT, kinds.Length / 2);
        int due = -1;
        for (int i = 0; i < kinds.Length / 2; i++)
        {
            if (kinds[2 * i + 1] <= 0 || Bestiary.Of(kinds[2 * i]) is not { } card || w.DifficultyIndex < card.FromSol) continue;
            rearHeroT[i] -= delta;
            if (rearHeroT[i] <= 0) due = i;
        }
        if (due >= 0) Ambush(due, kinds, Maths.Side(x), den, x);
        return true;
    }

    /// <summary>
    /// Returns the seconds until the first creature of each kind. The list's first kind comes as soon as one from a cave's front.
    /// </summary>
    static float[] FirstWaits(float[] kinds)
    {
        float[] waits = new float[kinds.Length / 2];
        for (int i = 0; i < waits.Length; i++)
            waits[i] = i == 0 ? Math.Max(0, GameConfig.I.rifts.caveFirst) : Math.Max(LEAST_GAP, kinds[2 * i + 1]);
        return waits;
    }

    /// <summary>Counts the creatures behind a cave.</summary>
    /// <param name="den">The cave's distance from the middle of the map, as DenBehind returns it.</param>
    int CrowdBehind(int side, float den)
    {
        int count = 0;
        foreach (var enemy in w.Enemies)
            if (enemy.Lives() && enemy.Hp > 0 && Maths.Side(enemy.X) == side && w.DenBehind(enemy.X) == den) count++;
        return count;
    }

    /// <summary>Sends a creature of the list's kind number i out behind the cave, and starts that kind's wait again.</summary>
    void Ambush(int i, float[] kinds, int side, float den, float heroX)
    {
        var card = Bestiary.Of(kinds[2 * i]);
        rearHeroT[i] = Math.Max(LEAST_GAP, kinds[2 * i + 1]);
        var enemy = w.Hatch(card.Make(), side);
        enemy.X = (den + YARD_OUT) * side;
        enemy.Emerge(side);
        Log.Info($"На задворках ночью: {card.Title} из-за пещеры {den * side:0} к герою x={heroX:0}");
    }
}
