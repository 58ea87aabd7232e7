/*
 * Plays the fight against the boss in the rock and checks its phases, hit points, pictures,
 * defenders and saves. A test opens a party, lets a few frames pass, puts hero, titan or robots at
 * a depth measured from the rock, and then runs time on until a phase comes or some seconds are
 * over. The boss, the titan, the settings and the forced frame time are global, so the party must
 * be open before a test reads or changes them, and a loaded party follows only after the first one
 * is disposed.
 */
using Game.Tests.Machines;
using Tarnwel;
using static Tarnwel.RiftBoss;

namespace Game.Tests.Creatures;

/// <summary>The eye in the rock: what it does to those who come near, and how it is beaten.</summary>
public class RiftBossTests
{
    /// <summary>
    /// Looked up at each use and not kept, because a test that loads a save has a second party,
    /// whose boss must be the one it asks.
    /// </summary>
    static RiftBoss Boss => RiftBoss.I;

    /// <summary>World x of a place "depth" pixels into the rock; below 0 it lies in front of it.</summary>
    static float At(float depth) => Boss.X + depth * Boss.Side;
    static SpriteRenderer Picture(string name) => Boss.Object.Find(name)?.Get<SpriteRenderer>();

    /// <summary>A new party whose hero stands at this depth.</summary>
    static Party PartyAt(float depth, params string[] keys)
    {
        // The seed comes first and is the same for these parties, so the dice fall alike in each
        // run; a test's own keys are added behind it.
        var party = new Party(["--seed=5", "--peace", .. keys]);
        party.Frames(5);
        party.World.hero.X = At(depth);
        party.World.SnapCamera(At(depth), zoom: false);
        return party;
    }

    /// <summary>A robot that does nothing, and so stays at this depth.</summary>
    static Robot Worker(World w, float depth)
    {
        var head = RobotParts.Heads[0];
        // X is set again after the spawn, so the depth is exact. Disabled, the robot doesn't act,
        // but it can still be hit and lose hit points.
        var robot = w.SpawnUnit(Boss.Side, At(depth), head, head.Bodies[0], head.Chassis[0]);
        (robot.X, robot.Enabled) = (At(depth), false);
        return robot;
    }

    /// <summary>The gun bobs while it charges, so a bolt meets the boss at another height than that for which it was aimed.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void EveryShotOfTheTitansCannonWoundsIt(int framesPerSecond)
    {
        using var party = new Party("--seed=5", "--titanbossoxygen", "--bossleft");
        party.Frames(5);
        Time.ForcedDelta = 1f / framesPerSecond;
        var (shots, hits, charging, hp) = (0, 0, false, Boss.HpNow);
        new TitanRide(party).Fight(() => Boss.AimX, () =>
        {
            // A shot is counted when charging ends, that is, when it was on at the last call and
            // is off now. The fight stops at the fourth, whose bolt has just left, so three hits
            // are due.
            if (charging && !TitanField.I.Rig.Charging) shots++;
            // Compares with the hit points of the last call, so smaller losses than a cannon
            // bolt's don't count as hits.
            if (hp - Boss.HpNow >= GameConfig.I.titan.cannonDamage) hits++;
            (charging, hp) = (TitanField.I.Rig.Charging, Boss.HpNow);
            return shots == 4;
        }, 120);
        // The last bolt still flies.
        Assert.Equal(3, hits);
    }

    /// <summary>In foul air a titan lasts for three quarters of the fight, so there the boss is hurt from the start.</summary>
    [Theory]
    [InlineData("--warlord=boss --bossright",    true)]
    [InlineData("--titanbossoxygen --bossleft", false)]
    public void ADrivenTitanBeatsItWithAnArmyOrWithOxygen(string keys, bool foulAir)
    {
        using var party = new Party(["--seed=5", .. keys.Split(' ')]);
        party.Frames(5);
        // Starts at 60 percent, to be beaten before the titan fails in the foul air.
        if (foulAir) Boss.RestoreHp(Boss.MaxHp * 0.6f);
        bool spat = false, shielded = false, defended = false;
        new TitanRide(party).Fight(() => Boss.AimX, () =>
        {
            spat |= Scenes.First<RiftPuddle>() != null;
            shielded |= Picture("shield") is { Enabled: true };
            defended |= party.World.Enemies.Exists(enemy => Math.Abs(enemy.X - Boss.MouthX) < 40);
            return !Boss.Alive;
        }, 120);
        // Puddles and the shield must be seen in foul air and must be missing with oxygen, while
        // defenders come in both cases. The flags are gathered with |= since each sight may last
        // for a few frames only.
        Assert.Equal((foulAir, foulAir, true), (spat, shielded, defended));
        Assert.Single(party.Said, line => line.StartsWith("Босс-Глаз убит; последний удар: ") && !line.Contains("cheat"));
        if (foulAir) party.Until(() => Warlord.Of(side: 1).ParadePending, 1);
    }

    [Theory]
    [InlineData("--bossright")]
    [InlineData("--bossleft")]
    public void TheRocksPileUpIntoThePictureOfTheSealedMaw(string side)
    {
        using var party = new Party("--seed=5", "--peace", "--bosskill", side);
        party.Until(() => !Boss.Alive, 3);
        // Seconds from the death to the first rumble, and from there until just before all is still.
        const float SEAL_AT = 4.4f, SEALING = 7.6f;
        party.Seconds(SEAL_AT + SEALING);
        Assert.False(Picture("eye").Enabled || Boss.Buried);
        // Copied now, so that the comparison has the pile as it was before the last 0.2 seconds.
        var piled = Boss.Object.Find("seal").Find("seal_pile").Get<SpriteRenderer>().Sprite.Texture.Pixels.ToArray();
        party.Seconds(0.2f);
        var sealedUp = Tex.Pixels(Picture("seal_done").Sprite, out _, out _);
        // The pile covers the maw, and hardly a pixel of it differs from the finished picture.
        Assert.True(piled.Count(pixel => pixel.A > 0) > 20000);
        // Compares pixel by pixel, but only where the pile has one. Gaps in the pile go uncounted
        // here, which is why the number of its pixels is checked as well.
        Assert.InRange(piled.Zip(sealedUp).Count(pair => pair.First.A > 0 && pair.First != pair.Second), 0, 300);
    }

    [Theory]
    [InlineData(-29, true)]     // Its reach of 12 pixels and half a walker's width, 18, make 30.
    [InlineData(-31, false)]
    public void ItSlamsAHeroWhoComesNearAndThenSendsLeeches(float depth, bool woken)
    {
        using var party = PartyAt(depth);
        var (w, hero) = (party.World, party.World.hero);
        hero.Energy = 5;
        party.Seconds(3.4f);
        Assert.Equal(woken, hero.Energy < 5);
        // Multiplied by Side, the difference tells on either side how far he was thrown out of the
        // rock: from -29 he must land beyond -49.
        Assert.Equal(woken, (At(depth) - hero.X) * Boss.Side > 20);
        hero.X = At(-100);
        party.Seconds(1.2f);
        Assert.Equal(woken, w.Enemies.Exists(enemy => enemy is Leech));
        hero.X = At(-900);
        party.Until(() => Boss.Doing == Phase.Sleep, 12);
    }

    [Fact]
    public void ABlowCrushesRobotsUnderTheArmAndHurtsTheTitan()
    {
        using var party = PartyAt(-900, "--titan");
        // NaN as hit points gives a titan at full strength, on which the loss of 8 below relies.
        TitanField.I.Resume(At(-50), Boss.Side, pilot: false, hp: float.NaN);
        Robot under = Worker(party.World, 60), clear = Worker(party.World, -200);
        // Recoil follows the blow, so by then the harm is done. The push takes longer: within the
        // next second the titan must get from -50 to beyond -100.
        party.Until(() => Boss.Doing == Phase.Recoil, 5);
        Assert.False(under.Lives() && under.Hp > 0);
        Assert.True(clear.Hp > 0);
        Assert.Equal(TitanField.I.MaxHp - 8, TitanField.I.Hp);
        party.Seconds(1);
        Assert.True((At(-100) - TitanField.I.X) * Boss.Side > 0);
    }

    /// <summary>One player stands before the boss, and his partner at the base.</summary>
    [Fact]
    public void ABlowShakesOnlyTheViewThatIsNear()
    {
        using var party = PartyAt(-10, "--coop");
        party.Until(() => Boss.Doing == Phase.Recoil, 5);
        Assert.True(party.World.views[0].shakeAmp > 8);
        Assert.Equal(0, party.World.views[1].shakeLeft);
    }

    [Fact]
    public void ABlowThatKillsAPilotOnFootAlsoStrikesHisPartner()
    {
        using var party = PartyAt(-100, "--coop");
        var second = Seat.Second.Hero;
        AstroEscape.ExitWalker(party.World);
        // The pilot needs time to climb out. Only then can both be placed under the arm, with the
        // partner's energy set to 5 so that one lost point shows as 4.
        party.Until(() => Astronaut.Out, 10);
        (Astronaut.I.X, second.X, second.Energy) = (At(0), At(20), 5);
        party.Until(() => Boss.Doing == Phase.Recoil, 5);
        Assert.Equal((true, 4f), (AstroEscape.HeroDead, second.Energy));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ItsDefendersGoHomeByDayAfterTheFightAlsoIfThePartyWasSavedAmidIt(bool saved)
    {
        string file = Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", "--titan", "--save=" + file))
        {
            party.Frames(5);
            // Six small wounds over 15 seconds bring the defenders out. That they are there is
            // asserted before anything else, since the check for fleeing would also pass with no
            // enemies at all.
            for (int hits = 0; hits < 6; hits++)
            {
                Boss.Hit(1);
                party.Seconds(2.5f);
            }
            Assert.Contains(party.World.Enemies, Fights);
            if (saved) Assert.True(party.World.WriteSave());
            else party.Until(AllFlee, 10);
        }
        if (!saved) return;
        using var again = new Party("--save=" + file);
        again.Seconds(2);
        Assert.Contains(again.World.Enemies, Fights);
        again.Until(AllFlee, 10);

        static bool Fights(Enemy enemy) => enemy.FearsSun && enemy.State == Enemy.St.Walk;
        // Asks World.I and takes no party, so it serves both the first party and the loaded one.
        // Creatures that don't fear the sun are left out.
        static bool AllFlee() => World.I.Enemies.TrueForAll(enemy => !enemy.FearsSun || enemy.State == Enemy.St.Flee);
    }

    [Fact]
    public void AnUnhurtBossStaysUnhurtWhenTheSettingsGiveItMoreHitPoints()
    {
        using var party = PartyAt(-900, "--titan");
        // The settings change after the boss has been made. If it kept its 990 points as a plain
        // number, it would now have lost two thirds of 2970 and strike back; after one lost point
        // it must go on watching.
        GameConfig.I.bosses.riftHp *= 3;
        Boss.Hit(1);
        Assert.Equal(Boss.MaxHp - 1, Boss.HpNow);
        party.Seconds(8);
        Assert.Equal(Phase.Watch, Boss.Doing);
    }

    /// <summary>The boss has 990 hit points. Each spit costs the shooter eight.</summary>
    [Theory]
    [InlineData(150, false, 1, 1)]
    [InlineData(250, false, 2, 1)]
    [InlineData(50,  true,  0, 0)]
    public void EachLostTenthIsPaidWithABlowAndTheShooterWithASpit(float damage, bool oxygen, int blows, int spits)
    {
        using var party = PartyAt(-1200, oxygen ? ["--oxygen", "--titan"] : ["--titan"]);
        if (oxygen) party.Until(() => Boss.Doing == Phase.Rub, 60);
        var shooter = Worker(party.World, -520);
        shooter.Hp = 100;
        // A tenth is 99 points. 150 passes one such step and 250 passes two (198), hence one and
        // two blows; 50 passes none. The spit is owed once for the hit, however many tenths it
        // took.
        Boss.Damage(damage, Boss.Side, shooter);
        var (ended, fired, was) = (0, new HashSet<RiftSpit>(), Boss.Doing);
        for (int i = 0; i < 9 * 60; i++)
        {
            party.Frames();
            // The assignment within the condition keeps "was" up to date at each change of phase,
            // so a Return that lasts many frames counts as one blow. The set does the same for a
            // spit in flight.
            if (Boss.Doing != was && (was = Boss.Doing) == Phase.Return) ended++;
            if (Scenes.First<RiftSpit>() is { } spit) fired.Add(spit);
        }
        Assert.Equal((blows, spits), (ended, fired.Count));
        // The two points of leeway are for harm that isn't the spits'.
        Assert.InRange(shooter.Hp, 98 - 8 * spits, 100 - 8 * spits);
    }

    [Theory]
    [InlineData(60, 380, 92)]
    [InlineData(10, 380, 92)]
    [InlineData(60, 100, 100)]   // It bursts on its way, after three seconds.
    public void ASpitHitsAFarGunnerAlsoOnASlowMachineUnlessItFliesTooSlowly(int framesPerSecond, float speed, float left)
    {
        using var party = PartyAt(-1200, "--titan");
        Time.ForcedDelta = 1f / framesPerSecond;
        var gunner = Worker(party.World, -520);
        gunner.Hp = 100;
        RiftSpit.Fire(party.World.Stage, Boss.AimPoint, gunner.Pos + new Vector2(0, 10), speed, arc: 0.12f);
        // Eight seconds at either frame rate. At speed 100 a spit gets 300 pixels far in its three
        // seconds, and the gunner stands 520 before the rock, so he keeps his 100 points.
        party.Frames(8 * framesPerSecond);
        Assert.Equal(left, gunner.Hp);
    }

    /// <summary>In a long frame, a fast spit flies farther than the titan is wide.</summary>
    [Fact]
    public void NoSpitFliesThroughTheTitanOnASlowMachine()
    {
        using var party = PartyAt(-900, "--titan");
        Time.ForcedDelta = 0.1f;
        for (int shots = 1; shots <= 8; shots++)
        {
            // At speed 1000 a spit moves 100 pixels per frame. Each shot finds the titan 11 pixels
            // farther off, so that the steps fall differently around it, and with 100 hit points
            // again.
            TitanField.I.Resume(At(-150 - 11 * shots), Boss.Side, pilot: false, hp: 100);
            RiftSpit.Fire(party.World.Stage, Boss.AimPoint, TitanField.I.HitCenter, speed: 1000, arc: 0.12f);
            party.Seconds(0.5f);
            Assert.Equal(92, TitanField.I.Hp);
        }
    }

    [Theory]
    [InlineData(false, 0,   73)]    // On the dome.
    [InlineData(false, 100, 135)]   // From within it, on the flesh.
    [InlineData(true,  0,   135)]
    public void ShotsStopOnTheShieldUntilTheAirIsBreathable(bool oxygen, float from, float depth)
    {
        using var party = PartyAt(-900, oxygen ? ["--bossleft", "--oxygen"] : ["--bossleft"]);
        // The dome begins at depth 73 and the flesh at 135. A shot from 100 starts behind the dome
        // and so meets only flesh.
        Assert.Equal(At(depth), Boss.HitPoint(new(At(from), 96)).X, 1.1f);
        // A level shot at this height passes over it.
        Assert.True(float.IsNaN(Boss.EntryX(190)));
    }

    [Fact]
    public void TheFightGoesOnFromASaveInEachPhase()
    {
        string file = Path.Combine(Folders.Persistent, "party.json");
        List<(string Text, float Hp)> saves = [];
        using (var party = PartyAt(-900, "--titan", "--save=" + file))
        {
            HashSet<Phase> met = [];
            party.Until(() =>
            {
                // Add is true only the first time, so each phase is saved once, in the frame in
                // which it is first seen.
                if (met.Add(Boss.Doing)) Save();
                // Robots under its arm keep it striking until it has been in 13 of its 16 phases.
                if (met.Count < 13 && party.World.Robots.Count == 0) Worker(party.World, 60);
                if (met.Contains(Phase.Doze)) (party.World.OxyForced, party.World.OxyForcedOn) = (true, true);
                return met.Count == Enum.GetValues<Phase>().Length;
            }, 240);
            Boss.Hit(Boss.MaxHp);
            // The pauses add up: the dead boss is saved 0, 2 and 7 seconds after its death. Each
            // of these saves must load as buried, even the one from the moment it died.
            foreach (float seconds in (float[])[0, 2, 5])
            {
                party.Seconds(seconds);
                Save();
            }

            void Save()
            {
                // Takes a point first, so that a boss that came back at full strength would be
                // noticed after loading.
                Boss.Hit(1);
                Assert.True(party.World.WriteSave());
                saves.Add((File.ReadAllText(file), Boss.HpNow));
            }
        }
        foreach (var (text, hp) in saves)
        {
            File.WriteAllText(file, text);
            using var party = new Party("--peace", "--save=" + file);
            Assert.Equal((hp, hp > 0, hp == 0), (Boss.HpNow, Boss.Alive, Boss.Buried));
            if (hp == 0) Assert.NotNull(Picture("gore_pool"));
            else
            {
                party.World.hero.X = At(0);
                party.Until(() => Boss.Doing == Phase.Recoil, 5);
            }
        }
    }

    [Fact]
    public void WoundsOpenWithLostHitPointsAndCloseAsItHealsAtNight()
    {
        using var party = PartyAt(-200, "--titan", "--stars");
        // Pixels of a colour that only open wounds show.
        int Metal()
        {
            Boss.Paint();
            return Picture("sack").Sprite.Texture.Pixels.ToArray().Count(pixel => pixel == new Color32(0xC4, 0xC8, 0xCE));
        }
        Assert.Equal(0, Metal());
        Boss.Hit(Boss.MaxHp * 0.25f);
        party.Seconds(1);
        Assert.True(Metal() > 8);
        GameConfig.I.bosses.riftNightHeal = 1;
        // A heal of 1 gives back all hit points in one night, so the lost quarter needs a quarter
        // of it; two seconds are leeway.
        party.Seconds(World.NightLength / 4 + 2);
        Assert.Equal((Boss.MaxHp, 0), (Boss.HpNow, Metal()));
    }

    [Fact]
    public void RepaintingItsBodyAllocatesNothing()
    {
        using var party = new Party("--seed=5");
        var (sack, eye) = (new RiftSack(side: 1, seed: 5) { Damage = 1 }, new RiftEye(side: 1) { Cracks = true });
        var arm = new RiftArm(side: 1, sack.Skin);
        Vector2[] pose = [RiftArt.ROOT_AT, new(160, 92), new(100, 182), new(40, 142)];
        sack.PlanWounds(seed: 1);
        long before = 0;
        // The first round may still allocate what the others use again.
        for (int i = 0; i < 4; i++)
        {
            // Counting starts with the second round and covers this thread only. The arguments
            // differ from round to round, so that there is something new to paint.
            if (i == 1) before = GC.GetAllocatedBytesForCurrentThread();
            eye.Glow = i / 4f;
            sack.Render(br: i, t: i, charging: true, k: 1, run: i);
            eye.Render();
            arm.Render(pose, tipRadius: 3.5f, whisk: 1, phase: i, bristle: 1, t: i);
        }
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Theory]
    [InlineData(24, 4)]
    [InlineData(70, 5)]     // Over his head.
    public void ABoltRobsTheHeroWhomItPassesAndIsGone(float height, float left)
    {
        using var party = PartyAt(-900);
        var hero = party.World.hero;
        hero.Energy = 5;
        RiftBolt.Fire(party.World.Stage, new(hero.X + 200, height), new(hero.X, height));
        party.Seconds(0.6f);
        Assert.Equal(left, hero.Energy, 0.2f);
        // The bolt must vanish in both cases, whether it has robbed him or flown over him.
        party.Until(() => Scenes.First<RiftBolt>() == null, 4);
    }
}
