/*
 * Follows cocoons and satellites from their arrival to the end of their remains, including nights,
 * saves and a partner's view. The tests don't wait for rare events: they write chances and
 * lifetimes into the world map's settings and move the world's clock close to dusk or dawn, then
 * let frames run so that the game itself reacts. Drive is used where a hero has to beam, and Party
 * where the world is enough. The save test runs two games in turn on one file.
 */
using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Base;

/// <summary>Energy that is found far out: cocoons and fallen satellites.</summary>
public sealed class FindsTests
{
    readonly string save = "--save=" + Path.Combine(Folders.Persistent, "finds.json");

    static GameConfig.WorldMapCfg Map => GameConfig.I.worldMap;
    /// <summary>
    /// Lifetimes in the settings are counted in sols. Sols(5) gives the fraction that lasts five
    /// seconds.
    /// </summary>
    static float Sols(float seconds) => seconds / World.SolLength;

    [Theory]
    [InlineData(nameof(Cocoon))]
    [InlineData(nameof(Satellite))]
    public void AFindIsDrainedAndItsRemainsMeltAway(string kind)
    {
        using var drive = new Drive("--peace");
        var w = drive.Party.World;
        Map.cocoonHuskSols = Map.satHullSols = Sols(5);
        Entity find = kind == nameof(Cocoon)
            ? w.MakeCocoon(drive.EmptyGround(), variant: 5, full: 2)
            : w.MakeSatellite(drive.EmptyGround(), full: 2, fresh: true);
        // An empty tank has room for the whole find, so the hero's energy afterwards equals what
        // was in it: 2 grams.
        drive.Hero.Energy = 0;
        EnergyTests.BeamAt(drive, find, 3.5f);
        Assert.Equal((2, false), (drive.Hero.Energy, find.CanSupply()));
        drive.For(4);
        // The drained find has to stay for a while as a husk or hull before it goes, both from the
        // scene and from the world's lists.
        Assert.True(find.Lives());
        drive.Party.Until(() => !find.Lives(), 8);
        Assert.DoesNotContain(find, w.Cocoons.Concat<Entity>(w.Satellites));
    }

    [Fact]
    public void AtDawnUntouchedCocoonsWitherAndNewOnesGrow()
    {
        using var party = new Party("--seed=5", "--peace");
        var w = party.World;
        (Map.cocoonNone, Map.cocoonLifeSols) = (0, 0.5f);
        party.Seconds(2);
        var old = w.Cocoons.ToArray();
        // Taking half a gram makes this one touched. It alone must outlive the dawn.
        old[0].Drain(0.5f);
        // CycleT counts from the start of the current day or night, so DayLength ends the day and,
        // further down, NightLength ends the night.
        w.CycleT = World.DayLength;
        party.Until(() => w.IsNight, 5);
        w.CycleT = World.NightLength;
        party.Until(() => !w.IsNight, 5);
        party.Seconds(12);
        Assert.Equal([old[0]], old.Where(cocoon => cocoon.Lives()));
        Assert.All(w.Caves, cave =>
            Assert.Contains(w.Cocoons, cocoon => cocoon.CanSupply() && Math.Abs(cocoon.X - cave.X) < 500));
    }

    [Fact]
    public void CocoonsThatWaitUntilNobodyLooksNeitherPileUpNorComeToAFallenCave()
    {
        using var party = new Party("--seed=5", "--peace", "--day=3");
        var (w, cave) = (party.World, party.World.Caves[0]);
        Map.cocoonNone = 0;
        party.Seconds(1);
        // The hero stands at the cave through four dawns, so what they bring has to wait. One or
        // two cocoons after he leaves, instead of four, show that the waiting ones don't add up.
        WatchDawns(4);
        Leave();
        Assert.InRange(Hanging().Count(), 1, 2);

        WatchDawns(1);
        // The cave falls while a cocoon may still be waiting for it; none may appear there
        // afterwards.
        cave.Damage(1e9f, side: 1, w.hero);
        Leave();
        Assert.Empty(Hanging());

        IEnumerable<Cocoon> Hanging() => w.Cocoons.Where(cocoon => cocoon.CanSupply() && Math.Abs(cocoon.X - cave.X) < 400);

        void WatchDawns(int count)
        {
            // Starts from nothing, so that Hanging later counts only what has grown since.
            foreach (var cocoon in Hanging()) cocoon.Drain(99);
            w.hero.X = cave.X;
            for (; count > 0; count--)
            {
                // The sky's clock shows 1 at dusk and 2 at dawn.
                w.SkyClock(1.999f);
                party.Until(() => !w.IsNight, 3);
            }
        }

        void Leave()
        {
            party.Seconds(1);
            w.hero.X = 0;
            party.Seconds(3);
        }
    }

    [Fact]
    public void ASatelliteThatNobodyWantsRunsEmpty()
    {
        using var party = new Party("--seed=5", "--satnear");
        var satellite = party.World.Satellites.Single();
        // The charge of 99 is cut to Full. One of the three seconds passes before the time is
        // over, and the other two cost 2 grams each, which leaves Full - 4.
        satellite.Restore(new() { charge = 99, age = Map.satLifeSols * World.SolLength - 1 });
        // Its time is over in a second; from then on it loses two grams per second.
        party.Seconds(3);
        Assert.Equal(satellite.Full - 4, satellite.ChargeLeft, 0.1f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFallLandsOnceAndOnTimeWithOrWithoutACamera(bool camera)
    {
        using var party = new Party("--seed=5");
        int landed = 0;
        var (fall, eye) = (new SceneObject("Skyfall", party.World.Object).Add<Skyfall>(), Camera.Main);
        eye.Enabled = camera;
        // Init decides about the fall's own camera, so the main one is switched off before it and
        // may come back right after.
        fall.Init(landX: 3000, () => landed++, seat: -1);
        Assert.Equal(camera, fall.Cam.Lives());
        eye.Enabled = true;

        // It falls for 9 seconds.
        party.Seconds(8.9f);
        Assert.Equal(0, landed);
        party.Seconds(0.2f);
        // With a camera the fall lives on for a moment after landing; without one it ends there.
        // The count of 1 in the last check shows that this aftermath doesn't land it again.
        Assert.Equal((1, camera), (landed, fall.Lives()));
        party.Seconds(4);
        Assert.Equal((1, false), (landed, fall.Lives()));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void AGuestSeesAFallWhileHisHostIsInSpace(int seat, bool seen)
    {
        // Sorting order of the falling hull.
        const int HULL = -33;
        using var party = new Party("--seed=5", "--peace", "--coop");
        party.Seconds(3);
        (Lockstep.LocalSeat, Lockstep.On, Lockstep.Pair) = (seat, true, true);
        party.World.DropSatellite(3000);
        for (int i = 0; i < 30; i++)
        {
            // The host sees nothing but space.
            LightCore.SpaceK = 1;
            party.Frames();
        }
        // These switches are static and would otherwise stay on for whatever runs next.
        Lockstep.On = Lockstep.Pair = false;
        bool Falls(SpriteRenderer r) => r.Order == HULL && r.Object.Name == "prim" && r.Object.ActiveInTree;
        Assert.Equal(seen, Scenes.All<SpriteRenderer>().Any(Falls));
    }

    /// <param name="watched">
    /// whether somebody stands where it falls: it can't land there before the morning's save, and an iron heap takes its place
    /// </param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASatelliteIsNotLostToASaveInItsFall(bool watched)
    {
        const float ALL_THE_WILD = 6000;
        using (var party = new Party("--seed=4", "--peace", save))
        {
            var w = party.World;
            // Not every map has free ground near its end.
            (Map.satFromSol, Map.satChance, Map.satEdgeBand) = (1, 1, ALL_THE_WILD);
            w.CycleT = World.DayLength;
            // satFallX is NaN until a fall is planned for the night.
            party.Until(() => !float.IsNaN(w.satFallX), 2);
            float falls = w.satFallX;
            party.Until(() => Scenes.First<Skyfall>() != null, World.NightLength);
            if (watched)
            {
                w.hero.X = falls;
                // Fifteen seconds are longer than the nine of a fall, so it would have landed by
                // now if the hero weren't in the way.
                party.Seconds(15);
                w.CycleT = World.NightLength;
                // The heap occupies the planned place, so the loaded game has to find another one.
                w.MakeIronPile(falls, IronPile.Kind.Renew);
            }
            party.Seconds(3);
            // Either way the save is written while the satellite is still owed: in mid-fall at
            // night, or in the morning after a fall that couldn't land.
            Assert.Equal((!watched, 0), (w.IsNight, w.Satellites.Count));
            Assert.True(w.WriteSave());
        }
        using var again = new Party("--seed=4", "--peace", save);
        Map.satEdgeBand = ALL_THE_WILD;
        again.Seconds(25);
        // Exactly one: the owed satellite is neither lost nor delivered twice.
        float x = Assert.Single(again.World.Satellites).X;
        again.World.SatelliteBand(Math.Sign(x), out float near, out float far);
        Assert.InRange(Math.Abs(x), near, far);
        Assert.DoesNotContain(IronPile.All, pile => Math.Abs(pile.X - x) < IronPile.HALF);
    }
}
