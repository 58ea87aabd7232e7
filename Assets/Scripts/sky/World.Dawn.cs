namespace Tarnwel;

// What a new sol brings back, always where nobody looks: iron heaps, and cocoons around the caves.
public partial class World
{
    /// <summary>Number of different pictures of cocoons.</summary>
    const int COCOON_LOOKS = 3;

    /// <summary>Pixels to either side of a cave within which its cocoons grow.</summary>
    public static float CocoonNear => Math.Max(GameConfig.I.worldMap.cocoonNear, LEAST_COCOON_NEAR);

    /// <summary>
    /// Minimum of CocoonNear. Nothing grows within <see cref="OFF_CAVE"/> pixels, so some room must be left beyond.
    /// </summary>
    const float LEAST_COCOON_NEAR = OFF_CAVE + 38;

    /// <summary>
    /// Lays an iron heap behind each cave that has none, unless a player looks there. Now and then the wind also blows
    /// another one together. The caller holds Dice.Seeded, so that this chance comes out alike on every machine.
    /// </summary>
    public void DawnIronPiles()
    {
        for (int side = -1; side <= 1; side += 2)
            for (int cave = 1; cave <= CaveCount; cave++)
            {
                if (HasRenewPile(side, cave)) continue;
                float x = RenewPileSpot(side, cave, x => !OnScreen(x, IronPile.HALF));
                if (float.IsNaN(x)) continue;
                MakeIronPile(x, IronPile.Kind.Renew);
                Log.Info($"Разметчик: большая куча за пещерой @{Whole(x)}");
            }
        if (WindPileStands() || Day < WindPileDue) return;
        if (SharedRandom.Value * 100 < Math.Clamp(GameConfig.I.resources.windChance, 0, 100)) PlaceWindPile(unseen: true);
        else Log.Info("Разметчик: ветровая куча — срок вышел, но ветер сегодня не надул");
    }

    /// <summary>
    /// Grows a cocoon at a cave as soon as nobody looks there, unless the cave falls or the next dawn comes first: that counts
    /// the cocoons again.
    /// </summary>
    /// <param name="atStart">True while a new world is made: the first try comes later then.</param>
    public void SpawnCocoon(Cave cave, bool atStart)
    {
        int side = SideOf(cave.X), sol = Day;
        float away = Math.Abs(cave.X), near = away - CocoonNear, far = away + CocoonNear;
        if (float.IsNaN(SpotWithin(near, far, side, COCOON_HALF, nameof(Cocoon)))) return;
        SpawnUnseen("кокон", () =>
        {
            // True ends the tries, though nothing has grown.
            if (!cave.Alive || Day != sol) return true;
            float x = SpotWithin(near, far, side, COCOON_HALF, nameof(Cocoon), x => !OnScreen(x, COCOON_HALF));
            if (float.IsNaN(x)) return false;
            GrowCocoon(x);
            return true;
        }, tryNow: !atStart);
    }

    /// <summary>Makes a cocoon at x at once, seen or not.</summary>
    public void GrowCocoon(float x)
    {
        int charge = CocoonCharge(x);
        MakeCocoon(x, Dice.Range(0, COCOON_LOOKS), charge);
        Log.Info($"Кокон вырос у пещеры: x {Whole(x)}, от пещеры {Whole(ToCave(x))}, заряд {charge} г");
    }

    /// <summary>Grams of energy in a cocoon at x: the nearer to a cave, the more.</summary>
    public int CocoonCharge(float x)
    {
        var cfg = GameConfig.I.worldMap;
        float away = Maths.Share(OFF_CAVE, CocoonNear, ToCave(x));
        return Maths.RoundInt(Maths.Lerp(cfg.cocoonEnergyCave, cfg.cocoonEnergyWall, away));
    }

    /// <param name="variant">Index of its stalk's picture.</param>
    /// <param name="full">Grams that it holds at first.</param>
    public Cocoon MakeCocoon(float x, int variant, int full)
    {
        var cocoon = Under<Cocoon>(Stage);
        cocoon.Init(x, variant, full);
        Cocoons.Add(cocoon);
        return cocoon;
    }

    public void RemoveCocoon(Cocoon co) => Cocoons.Remove(co);
}
