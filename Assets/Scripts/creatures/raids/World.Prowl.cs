namespace Tarnwel;

// Creatures come out by day too, after a hero who lingers near a cave. The longer he stays, the bolder they get.
public sealed partial class World
{
    /// <summary>Seconds between two creatures that come out after a hero.</summary>
    const float PROWL_DAY = 3.5f, PROWL_NIGHT = 2.2f;

    /// <summary>Number of creatures in the world from which on no more come out after a hero.</summary>
    internal const int PROWL_CROWD = 14;

    /// <summary>Pixels in front of a cave that a crawling wreck has covered before creatures follow it.</summary>
    const float WRECK_START = 66;

    /// <summary>Seconds until the next creature comes out after a hero.</summary>
    public float prowlT;

    /// <summary>How bold the caves on the left and on the right are, from 0 to 1.</summary>
    public float[] prowlHeat = new float[2];

    /// <summary>The seat of the hero whom the caves watch.</summary>
    int prowler;

    Protagonist Prowler => prowler == 1 && Seat.Second.Hero.Lives() ? Seat.Second.Hero : hero;
    float ProwlX => Prowler is { } p && p.Lives() ? (p == hero && Player is { } body ? body : p).X : 0;

    /// <summary>The second player's walker, unless it is down or being revived.</summary>
    public Protagonist SecondWalker =>
        Seat.Second.Hero is { lying: false } second && second.Lives() && !Respawn.Reviving(1) && second.Status != Protagonist.Life.Dead
            ? second : null;

    /// <summary>Whether two play and the first one is out of the game at present.</summary>
    public bool FirstGone => Seat.Two && (Respawn.HeroAway || AstroEscape.HeroDead ||
        hero.Lives() && (hero.lying || hero.Status == Protagonist.Life.Dead));

    /// <summary>Seconds for which a hero may linger before the first creature comes out.</summary>
    public static float ProwlFirst => Math.Max(0, GameConfig.I.rifts.caveFirst);

    /// <summary>Whether the next creature comes out of a cave or a boss's mouth after a hero who lingers there.</summary>
    /// <param name="wait">The seconds until then, which are counted down unless there are creatures enough.</param>
    public bool ProwlDue(ref float wait, float delta)
    {
        if (Enemies.Count >= PROWL_CROWD || (wait -= delta) > 0) return false;
        wait = IsNight ? PROWL_NIGHT : PROWL_DAY;
        return true;
    }

    public void CaveProwl(float delta)
    {
        if (RaidRange.On) return;
        PickProwler();
        HeroWakesCaves();
        var hunted = Prowler.Alive();
        bool wreck = hunted is { Status: Protagonist.Life.Crawling } && !IsNight;
        bool idle = hunted == null || !wreck && !hunted.IsWhole || GameOver;
        float x = ProwlX, cave = FrontCave(SideOf(x));
        bool near = !idle && NearAwakeCave(x, cave);
        HeatCaves(delta, hunted != null && x < 0 ? 0 : 1, near && !wreck && !IsNight);

        if (RearAmbush(delta))
        {
            prowlT = ProwlFirst;
            return;
        }
        if (idle || Enemies.Count >= PROWL_CROWD) return;
        if (!near)
        {
            prowlT = ProwlFirst;
            return;
        }
        if (wreck && WreckWait() is > 0 and var wait)
        {
            prowlT = wait;
            return;
        }
        if (ProwlDue(ref prowlT, ProwlPace(x) * delta)) SendProwler(x, cave, wreck);
    }

    /// <summary>Chooses the hero whom the caves watch: the one who is nearer to his side's cave.</summary>
    void PickProwler()
    {
        prowler = 0;
        if (SecondWalker is not { } second || !hero.Lives()) return;
        float first = FrontGap(hero.X), other = FrontGap(second.X);
        if (FirstGone || other < first || float.IsNaN(first) && !float.IsNaN(other)) prowler = 1;
    }

    float FrontGap(float x) => Math.Abs(Math.Abs(x) - FrontCave(SideOf(x)));

    bool NearAwakeCave(float x, float cave)
    {
        if (!(Math.Abs(Math.Abs(x) - cave) <= GameConfig.I.rifts.caveWatch)) return false;
        if (IsNight) return true;
        int side = SideOf(x);
        if (CaveOf(side, cave) is { } den) return den.Active;
        return side != BossSide || BossDen is not { } boss || boss.Active;
    }

    void HeatCaves(float delta, int watched, bool lingers)
    {
        var rifts = GameConfig.I.rifts;
        for (int i = 0; i < 2; i++)
        {
            bool rises = lingers && i == watched;
            prowlHeat[i] = Maths.Toward(prowlHeat[i], rises ? 1 : 0, delta / Math.Max(0.1f, rises ? rifts.caveRushTime : rifts.caveCalmTime));
        }
    }

    float ProwlPace(float x) => IsNight ? 1 : 1 + (Math.Max(1, GameConfig.I.rifts.caveRush) - 1) * prowlHeat[x < 0 ? 0 : 1];

    void SendProwler(float x, float cave, bool wreck)
    {
        if (Bestiary.Of(BiomeAttribute.Value(GameConfig.I.rifts, "caveKind", Biomes.Current)) is not { } card) return;
        Hatch(card.Make(), SideOf(x), DifficultyIndex).Emerge(0);
        if (wreck) Log.Info($"Разлом: {card.Title} вслед развалинам, отрыв {cave - Math.Abs(x):0} пикс от середины устья");
    }

    /// <summary>Puts a new creature in front of its side's cave, and on the world's list.</summary>
    public Enemy Hatch(Enemy e, int side, int day)
    {
        e.Object.SetParent(Stage);
        e.Init(side, day);
        Enemies.Add(e);
        return e;
    }

    /// <summary>Seconds that creatures wait for a wreck that crawls home.</summary>
    public float WreckWait()
    {
        float x = Prowler.Lives() ? Prowler.X : 0;
        return Math.Max(0, (Math.Abs(x) - FrontCave(SideOf(x)) + WRECK_START) / Math.Max(1, Protagonist.CrawlPace));
    }

    /// <summary>Sends a grapple when the tree has called for one.</summary>
    public void Raid()
    {
        if (!Tree.Lives() || !Tree.RaidCall || Enemies.Exists(static e => e.Lives() && e is Grapple { Hp: > 0 })) return;
        int side = Maths.Side(Tree.X);
        if (float.IsNaN(LairX(side))) side = -side;
        float lair = LairX(side);
        if (float.IsNaN(lair)) return;
        Tree.RaidSent();
        var thief = Hatch(BeastParts.Grapple.Make(), side, Math.Max(1, DifficultyIndex));
        thief.X = lair;
        thief.Emerge(0);
    }
}
