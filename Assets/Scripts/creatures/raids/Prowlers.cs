using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// Creatures come out after a hero who lingers near a cave: at night, and by day if the cave is awake. By day they get bolder the
/// longer he stays. The wreck of his walker is followed by day only, while it crawls, and gets a head start.
/// </summary>
sealed class Prowlers(World w)
{
    /// <summary>Seconds between two creatures that come out after a hero, by day (while the cave isn't bold yet) and by night.</summary>
    public const float PROWL_DAY = 3.5f, PROWL_NIGHT = 2.2f;

    /// <summary>
    /// Number of creatures at which no more come out after a hero. All in the world count; for the ambush on a hero behind a
    /// cave, only those behind it.
    /// </summary>
    public const int PROWL_CROWD = 14;

    /// <summary>Pixels from the cave towards the base that a crawling wreck is ahead before creatures follow it.</summary>
    const float WRECK_START = 66;

    /// <summary>The seat of the hero whom the caves watch: 0 for the first player, 1 for the second.</summary>
    int prowler;

    /// <summary>
    /// The hero whom the caves watch, near or far, not a creature; null while he is in a secret room, in space or away through a portal.
    /// </summary>
    public Protagonist Prowler =>
        !InWorld(prowler) ? null : prowler == 1 && Seat.Second.Hero.Lives() ? Seat.Second.Hero : w.hero;

    /// <summary>World x of that hero's player, who may be on foot or in a war machine; 0 while the caves watch nobody.</summary>
    public float ProwlX => Prowler.Alive() is { } walker ? PlayerX(prowler, walker) : 0;

    float PlayerX(int seat, Protagonist walker) => (w.PlayerOf(seat) ?? walker).X;

    /// <summary>
    /// Wakes caves that a hero comes near, makes the one where he lingers bolder, and sends its next creature after him once it
    /// is time. Called in every frame.
    /// </summary>
    public void CaveProwl(float delta)
    {
        if (RaidRange.On) return;
        PickProwler();
        w.HeroWakesCaves();
        var hunted = Prowler.Alive();
        bool wreck = hunted is { Status: Protagonist.Life.Crawling, lying: false } && !w.IsNight;
        bool idle = hunted == null || !wreck && !hunted.IsWhole || w.GameOver;
        float x = ProwlX, cave = w.FrontCave(SideOf(x));
        bool near = !idle && NearAwakeCave(x, cave);
        HeatCaves(delta, hunted != null && x < 0 ? 0 : 1, near && !wreck && !w.IsNight);

        if (w.RearAmbush(delta))
        {
            w.prowlT = ProwlFirst;
            return;
        }
        if (idle || w.Enemies.Count >= PROWL_CROWD) return;
        if (!near)
        {
            w.prowlT = ProwlFirst;
            return;
        }
        if (wreck && WreckWait() is > 0 and var wait)
        {
            w.prowlT = wait;
            return;
        }
        if (w.ProwlDue(ref w.prowlT, Pace(x) * delta)) Send(x, cave, wreck);
    }

    /// <summary>Chooses the hero whom the caves watch: the one who is nearer to his side's cave.</summary>
    void PickProwler()
    {
        prowler = 0;
        if (w.SecondWalker is not { } second || !w.hero.Lives() || !InWorld(seat: 1)) return;
        float first = FrontGap(PlayerX(seat: 0, w.hero)), other = FrontGap(PlayerX(seat: 1, second));
        if (w.FirstGone || !InWorld(seat: 0) || other < first || float.IsNaN(first) && !float.IsNaN(other)) prowler = 1;
    }

    /// <summary>Pixels from x to the nearest lair on its side; NaN without one.</summary>
    float FrontGap(float x) => Math.Abs(Math.Abs(x) - w.FrontCave(SideOf(x)));

    /// <summary>Whether x is near the nearest lair of its side (a cave or the boss's den) and that lair is awake.</summary>
    /// <param name="cave">Pixels from the middle to that lair; NaN on a side without one.</param>
    bool NearAwakeCave(float x, float cave)
    {
        if (float.IsNaN(cave) || Math.Abs(Math.Abs(x) - cave) > GameConfig.I.rifts.caveWatch) return false;
        if (w.IsNight) return true;
        int side = SideOf(x);
        if (w.CaveOf(side, cave) is { } den) return den.Active;
        return side != BossSide || BossDen is not { } boss || boss.Active;
    }

    /// <summary>Makes the cave where a hero lingers bolder, and calms the others down.</summary>
    /// <param name="watched">Side of the cave that watches him: 0 for the left, 1 for the right.</param>
    void HeatCaves(float delta, int watched, bool lingers)
    {
        var rifts = GameConfig.I.rifts;
        for (int i = 0; i < 2; i++)
        {
            bool rises = lingers && i == watched;
            float time = Math.Max(0.1f, rises ? rifts.caveRushTime : rifts.caveCalmTime);
            w.prowlHeat[i] = Maths.Toward(w.prowlHeat[i], rises ? 1 : 0, delta / time);
        }
    }

    /// <summary>Factor for how fast creatures come out: by day it grows from 1 as the cave gets bolder, at night it is 1.</summary>
    float Pace(float x) => w.IsNight ? 1 : 1 + (Math.Max(1, GameConfig.I.rifts.caveRush) - 1) * w.prowlHeat[x < 0 ? 0 : 1];

    void Send(float x, float cave, bool wreck)
    {
        if (Bestiary.Of(BiomeAttribute.Value(GameConfig.I.rifts, "caveKind", Biomes.Current)) is not { } card) return;
        w.Hatch(card.Make(), SideOf(x)).Emerge(dir: 0);
        if (wreck) Log.Info($"Разлом: {card.Title} вслед развалинам, отрыв {cave - Math.Abs(x):0} пикс от середины устья");
    }

    /// <summary>Seconds until a wreck that crawls home is WRECK_START pixels ahead of the cave.</summary>
    float WreckWait()
    {
        float x = Prowler.Lives() ? Prowler.X : 0;
        return Math.Max(0, (Math.Abs(x) - w.FrontCave(SideOf(x)) + WRECK_START) / Math.Max(1, Protagonist.CrawlPace));
    }
}
