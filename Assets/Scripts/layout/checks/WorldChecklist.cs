/*
 * Gathers the names of required things that a built world lacks. Checklist makes a fresh list and
 * passes one local function, Need, to the four checks in turn, so names come out in the order
 * base, Titan, landmarks, deposits. The checks hold no state: they compare the world with the
 * current biome and the game's settings, and report each result through that function. A
 * requirement that applies only to some worlds is written as "not wanted, or there", so it passes
 * where nothing is asked.
 */
using static Tarnwel.World;

namespace Tarnwel;

/// <summary>Checks whether a new world has all that a party needs.</summary>
sealed class WorldChecklist(World w)
{
    /// <summary>Returns the names of what this world lacks.</summary>
    public List<string> Checklist()
    {
        var missing = new List<string>();
        CheckBase(Need);
        CheckTitan(Need);
        CheckLandmarks(Need);
        CheckDeposits(Need);
        return missing;

        // Callers build the text before the call, even when the check passes, so an expression
        // inside a name must not throw for a complete world either.
        void Need(bool there, string what)
        {
            if (!there) missing.Add(what);
        }
    }

    void CheckBase(Action<bool, string> need)
    {
        var biome = Biomes.Current;
        need(w.StarterRock is { } rock && AtBase(rock.X), "жила новичка у базы");
        CheckWrecks(need);
        need(w.OreNodes.Exists(static ore => ore.Lives() && NearFactory(ore.X)), "залежь новичка у робозавода");
        need(w.Launch.Lives(), "пусковая вышка");
        // Only the bank of the current biome is asked for; a kind other than these two adds no
        // requirement.
        if (biome.Bank == BankKind.Caravan)
        {
            need(w.Caravan.Lives(), "стоянка каравана (банк)");
            // The && keeps OasesPlaced from being read without a living caravan. In that case both
            // the camp and the oases are listed.
            need(w.Caravan.Lives() && w.Caravan.OasesPlaced, "оазисы каравана слева и справа");
        }
        if (biome.Bank == BankKind.Powerbank) need(w.Reactor.Lives(), "Пауэрбанк (реактор)");
        need(w.Board.Lives(), "табло солов");

        // Once the rocket is approved, its three factories may be gone without being listed.
        bool partsWanted = FactoriesWanted && !w.RocketApproved;
        need(!partsWanted || w.RocketHive.Lives(), "фабрика «Улей» (обтекатель)");
        need(!partsWanted || w.RocketCarousel.Lives(), "фабрика «Карусель» (кабина)");
        need(!partsWanted || w.RocketSmelter.Lives(), "фабрика «Купель» (двигатель)");
        need(Standing(w.Turrets) >= 2, "турели по одной на сторону");
        need(Standing(w.Labs) >= 2, "лаборатории турели по одной на сторону");
        need(Standing(w.Orbs) >= 1, "шар турели");
    }

    /// <summary>Number of the things that exist, ruins and wrecks included.</summary>
    static int Standing<T>(List<T> things) where T : Entity => things.Count(static thing => thing.Lives());

    /// <summary>
    /// Whether x lies between the base and the first wall's place on its side, or close to the base if there is none.
    /// </summary>
    bool AtBase(float x)
    {
        // Slots are distances without sign, so they compare directly with the distance from the
        // headquarters. An x exactly at HqX takes the right side's walls.
        float[] walls = WallSlots(x < w.HqX ? -1 : 1);
        return Math.Abs(x - w.HqX) < (walls.Length > 0 ? walls[0] : BaseWreckReach);
    }

    void CheckWrecks(Action<bool, string> need)
    {
        var cfg = GameConfig.I.robots;
        // The setting is a number used as a switch: above 0.5 is on. The repairmen further down
        // are checked whether it is on or off.
        if (cfg.wreckBase > 0.5f && !Tutorial)
        {
            var (builders, miners) = (AtBaseOf(Robot.Role.Builder), AtBaseOf(Robot.Role.Miner));
            // A negative setting becomes 0, which any count satisfies.
            int wantBuilders = Math.Max(0, Maths.RoundInt(cfg.wreckBuilders)),
                wantMiners = Math.Max(0, Maths.RoundInt(cfg.wreckMiners));
            need(builders.Count >= wantBuilders, $"обломки строителя у базы: {builders.Count} из {wantBuilders}");
            need(miners.Count >= wantMiners, $"обломки шахтёра у базы: {miners.Count} из {wantMiners}");
            // Both lists must be non-empty before their first items are read. With HqX at 0, a
            // builder at −300 and a miner at 200 pass, because exactly one is left of it.
            if (builders.Count > 0 && miners.Count > 0)
                need((builders[0].X < w.HqX) != (miners[0].X < w.HqX), "обломки строителя и шахтёра — по разные стороны базы");
        }
        // Distance is taken from the world's middle here, not from HqX, so wrecks on both sides
        // count up to the first cave.
        int repairmen = w.Wrecks.Count(static wreck =>
            wreck.Lives() && wreck.Job == Robot.Role.Repairman && Math.Abs(wreck.X) < CaveAt(1));
        int wantRepairmen = Math.Max(0, Maths.RoundInt(cfg.wreckRepairs));
        need(repairmen >= wantRepairmen, $"обломки ремонтника в первой Константе: {repairmen} из {wantRepairmen}");

        List<Wreck> AtBaseOf(Robot.Role job) => w.Wrecks.FindAll(wreck => wreck.Lives() && wreck.Job == job && AtBase(wreck.X));
    }

    void CheckTitan(Action<bool, string> need)
    {
        bool shaft = TitanShaft.I.Lives(), wanted = Biomes.Current.Shaft;
        need(!wanted || shaft, "шахта Титана");
        // Parts already put into the shaft count too, so progress in the game isn't reported as a
        // loss: with PARTS at 6, four lying and two inside pass.
        int parts = Standing(TitanWreckPart.All) + (shaft ? TitanShaft.I.PartsIn : 0);
        need(!wanted || parts >= TitanShaft.PARTS, "шесть обломков Титана у шахты");
        if (shaft && w.wreckYards != null)
            foreach (var (sheet, x) in w.wreckPlan)
            {
                // Yard 0 is left of the shaft and yard 1 right; both ends are distances from the
                // shaft.
                var (from, to) = w.wreckYards[x < TitanShaftX ? 0 : 1];
                float away = Math.Abs(x - TitanShaftX), half = WreckHalf(sheet);
                // Both edges of the wreck must lie in the yard, give or take a pixel. For a yard
                // from 100 to 400, a wreck of half width 50 at 149.5 passes, as 99.5 ≥ 99 and
                // 199.5 ≤ 401.
                need(away - half >= from - 1 && away + half <= to + 1, $"обломок Титана «{sheet}» — в полосе у шахты");
            }
        need(!InstituteWanted || w.Institute.Lives(), "институт робототехники");
        need(!Biomes.Current.ColossusYard || w.ColossusYard.Lives(), "стройка Колосса");
        // Sides matter only when both buildings stand; a missing one is reported above.
        need(!shaft || !w.Institute.Lives() || SideOf(TitanShaftX) != SideOf(w.Institute.X),
            "шахта Титана и институт — по разные стороны базы");
    }

    void CheckLandmarks(Action<bool, string> need)
    {
        var biome = Biomes.Current;
        need(!biome.Derelict || w.derelict.Lives(), "остов корабля");
        need(!biome.Glassworks || w.glassworks.Lives(), "стеклодувня");
        need(!biome.OracleDunes || w.oracleDunes.Lives(), "Дюны оракула");
        need(!biome.OracleDunes || w.sandOracle.Lives(), "Песочный оракул");
        // A pet without a known kind is listed under its raw key.
        foreach (string pet in biome.Pets)
            need(w.PetTrapOf(pet) != null, $"бархан питомца «{PetKind.Of(pet)?.Name ?? pet}»");
        need(!PetLabWanted || w.petLab.Lives(), "лаборатория питомцев");
        need(!DepotWanted || Standing(OutpostDepot.All) > 0, "склад запчастей аванпоста");
        need(w.WallsClearOfBossDen(), $"стены не ближе {Whole(BossWallGap)} к пещерке босса");
        need(!biome.Derelict || w.Workshop.Lives(), "мастерская рюкзаков");
        need(!biome.Forest || w.forest.Lives(), "лес");
        need(!biome.Forest || w.WoodsDen.Lives(), "лесная нора");
        need(!biome.OracleDunes || w.DunesDen.Lives(), "грот зверей Дюн");
    }

    void CheckDeposits(Action<bool, string> need)
    {
        for (int k = 1; k <= CaveCount; k++)
            for (int side = -1; side <= 1; side += 2)
                need(w.HasRenewPile(side, k), $"возобновляемая куча железа за пещерой {k} {SideWord(side)}");
        need(w.WindPileStands(), "ветровая куча");

        // At least one vein is wanted per stretch even if the setting is 0, unlike the acid plants
        // below, where 0 asks for none.
        int iron = IronPerSpan, crystal = Math.Max(1, Maths.RoundInt(GameConfig.I.resources.crystalCount));
        // The factory's ore and the starter rock are left out, so they can't make up for a deposit
        // lacking on a stretch.
        var (ores, veins) = (w.OreNodes.FindAll(ore => ore != w.FactoryOre),
            w.Rocks.FindAll(static rock => rock.Lives() && !rock.Starter));
        // Stretch k lies between cave k and the next one; stretch 0 begins at the base.
        for (int side = -1; side <= 1; side += 2)
            for (int k = 0; k <= CaveCount; k++)
            {
                // Stretches run from 0 to CaveCount, one more than there are caves: 3 caves give 4
                // stretches a side.
                var (lo, hi) = w.ConstBand(side, k);
                int ore = CountIn(ores, side, lo, hi), rocks = CountIn(veins, side, lo, hi);
                need(ore >= iron, $"залежи железа на Константе {k} {SideWord(side)}: {ore} из {iron}");
                need(rocks >= crystal, $"жилы кристалла на Константе {k} {SideWord(side)}: {rocks} из {crystal}");
            }
        if (w.forest.Lives())
        {
            // This counts from the full list again, so ore that already served a stretch may serve
            // the forest too.
            int within = w.OreNodes.Count(ore => ore.Lives() && w.InForest(ore.X));
            need(within >= IronForForest, $"залежи в лесу: {within} из {IronForForest}");
        }
        // Rounding comes before multiplying: 1.6 with 3 caves asks for 2 × 3 = 6 plants, not 5.
        int acid = Math.Max(0, Maths.RoundInt(GameConfig.I.worldMap.acidCount)) * CaveCount;
        need(Standing(AcidPlant.All) >= acid, $"кислотные растения: {acid} штук");
    }
}
