using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Explore;

public class PetTests
{
    static Pet ThePet => World.I.Stage.GetAll<Pet>().Single();

    /// <summary>A party whose hero stands far from everything, with his pet beside him.</summary>
    static Drive Alone(string key)
    {
        var drive = new Drive("--peace", "--pet=" + key);
        ThePet.X = (drive.Hero.X = drive.EmptyGround()) - 60;
        drive.For(1);
        return drive;
    }

    /// <summary>A creature that lasts, on its way to the base past the hero.</summary>
    /// <param name="away">Pixels from the hero, away from the base; below 0 it has passed him already.</param>
    internal static Enemy Foe(World w, float away = 130)
    {
        int side = Maths.Side(w.hero.X);
        var foe = w.Hatch(AlienParts.Boogie.Make(), side);
        (foe.X, foe.Hp, foe.MaxHp) = (w.hero.X + away * side, 500, 500);
        return foe;
    }

    /// <summary>A robot near the hero that has lost a quarter of its hit points.</summary>
    internal static Robot Patient(World w)
    {
        var robot = w.SpawnRobot(side: 1, w.hero.X + 40, Robot.Role.Builder);
        robot.Damage(Robot.HpMax / 4);
        return robot;
    }

    /// <param name="gap">Pixels that this kind keeps behind its owner: Pet.Cfg.keepGap and, for some, a little more.</param>
    [Theory]
    [InlineData("miner", 50)]
    [InlineData("flame", 66)]
    [InlineData("aurora", 62)]
    [InlineData("doctor", 60)]
    public void ItCatchesUpCheersAndFollowsThroughDoors(string key, float gap)
    {
        using var v = new Explorer("--hangar", "--pet=" + key);
        var (pet, hangar) = (ThePet, v.World.Hq.Hangar.Guests);
        pet.X = v.Hero.X - 700;
        v.Party.Until(() => pet.State == Pet.Mode.Joy, 12);
        Assert.InRange(Math.Abs(v.Hero.X - pet.X), gap - 6, gap + 6);

        v.PassDoor(hangar);
        v.Walk(way: 1, seconds: 2);
        v.Party.Until(() => pet.InRoom && pet.Spr.Color.A > 0.99f, 10);
        v.PassDoor(hangar);
        v.Party.Until(() => !pet.InRoom && pet.Spr.Color.A > 0.99f, 10);
    }

    [Fact]
    public void TheMinerDigsWhatIsNearItsOwnerAndDropsItToFollow()
    {
        using var drive = Alone("miner");
        var (pet, rock) = (ThePet, World.I.Rocks.First(rock => rock.Diggable));
        // After a long way the pet is glad first, and its owner must stop once more before it looks for a job.
        pet.X = (drive.Hero.X = rock.X - 20) - 600;
        drive.Party.Until(() => pet.State == Pet.Mode.Joy, 15);
        Assert.Equal(0, rock.DugK);
        pet.X = drive.Hero.X - 160;
        drive.Party.Until(() => rock.DugK > 0.01f, 15);
        Assert.Equal((Pet.Mode.Work, 1), (pet.State, pet.Face));
        // A miner that comes from the left stops 37 pixels short of a rock's middle.
        Assert.InRange(rock.X - pet.X, 33, 41);

        drive.Hero.X += 400;
        drive.For(0.1f);
        Assert.Equal(Pet.Mode.Follow, pet.State);
        pet.X = (drive.Hero.X = rock.X - 20) - 160;
        drive.Party.Until(() => !rock.Diggable, 120);
    }

    [Fact]
    public void TheFlameLightsOneCreatureAndThenNeedsItsRest()
    {
        using var drive = Alone("flame");
        Enemy[] foes = [Foe(World.I, away: 130), Foe(World.I, away: -140)];
        foreach (var foe in foes) foe.Enabled = false;
        // The pet stands behind its owner, and so does the creature that is nearer to it.
        var (first, second) = (foes[1], foes[0]);
        drive.Party.Until(() => first.OnFire, 4);
        // The pet rests for 5 seconds after a shot (Pet.Cfg.flameCooldown).
        drive.For(5);
        Assert.False(second.OnFire);
        drive.For(1.5f);
        Assert.True(second.OnFire);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void TheFlameCoughsFromItsMouthWhicheverWayItFlies(int way)
    {
        using var drive = Alone("flame");
        var foe = Foe(World.I, 130 * way * Maths.Side(drive.Hero.X));
        foe.Enabled = false;
        drive.Party.Until(() => foe.OnFire, 6);
        foe.Object.Discard();
        var smoke = ThePet.Object.Find("pet_flame_cough").Get<SpriteRenderer>();
        List<float> fronts = [];
        float from = ThePet.X;
        drive.For(4, axis: way, each: () =>
        {
            if (Math.Abs(ThePet.X - from) < 100 || !smoke.Enabled) return;
            var picture = smoke.Sprite.Texture;
            var seen = Enumerable.Range(0, picture.Pixels.Length).Where(i => picture.Pixels[i].A > 0).ToList();
            if (seen.Count > 0) fronts.Add(seen.Max(i => (smoke.Object.Position.X + i % picture.Width - ThePet.X) * way));
        });
        // A cough stays behind until the next one comes.
        Assert.InRange(fronts.Average(), -25, 30);
    }

    [Fact]
    public void ABurningCreatureStopsTheFlameLikeAnyOther()
    {
        using var drive = Alone("flame");
        Enemy target = Foe(World.I, away: 100), inFront = World.I.Hatch(BeastParts.Shaker.Make(), side: 1);
        inFront.X = Maths.Toward(target.X, drive.Hero.X, 5);
        inFront.Ignite();
        target.Enabled = inFront.Enabled = false;
        drive.Party.Until(() => Scenes.First<Flamethrower>().Hits.Contains(inFront), 5);
        drive.For(2);
        Assert.False(target.OnFire);
    }

    [Fact]
    public void ItWadesThroughAStraitBehindAnOwnerWhoFlies()
    {
        using var drive = new Drive("--peace", "--biome=islands", "--straits=900:200", "--pet=miner");
        drive.Hero.SetKind(Array.Find(WalkerKind.All, static kind => kind.Flies));
        (drive.Hero.X, ThePet.X) = (950, 900);
        drive.For(1);
        Assert.Equal(Water.Level, ThePet.Spr.Object.Position.Y);
    }

    [Fact]
    public void APetThatHoversFindsItsHeightWhenTimeRunsFast()
    {
        using var drive = Alone("flame");
        Foe(World.I).Enabled = false;
        Cheats.TimeScale = 40;
        drive.For(3, each: () => Assert.InRange(ThePet.Stand.Y, 0, 160));
        // On a slow machine its picture would swing ever farther.
        Time.ForcedDelta = 1 / 15f;
        drive.For(10);
        Assert.InRange(ThePet.Spr.Object.Position.Y, 0, 180);
    }

    /// <summary>Each frame is longer than the whole spit.</summary>
    [Fact]
    public void TheFlameSpitsAtALeechWhenTimeRunsFast()
    {
        using var drive = Alone("flame");
        var leech = World.I.Hatch(BeastParts.Leech.Make(), side: 1);
        (leech.X, leech.Enabled) = (drive.Hero.X + 80, false);
        Cheats.TimeScale = 10;
        drive.Party.Until(() => leech.OnFire, 1);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(240)]
    public void AJetIgnitesInTheSameTimeOnAnyScreen(int framesASecond)
    {
        using var drive = Alone("miner");
        var foe = Foe(World.I);
        var jet = Flamethrower.Create(World.I.Stage, order: 0, Flamethrower.Profile.Pet());
        var from = foe.AimPoint + new Vector2(-40, 20);
        int frames = 0;
        for (; !foe.OnFire && frames < 2 * framesASecond; frames++)
            jet.Tick(1f / framesASecond, fire: true, from, Vector2.Normalize(jet.Aim(from, foe) - from),
                groundY: 0, shown: false);
        // The flame's way to the creature, and 0.4 seconds in it (Flamethrower.IgniteAfter).
        Assert.InRange(frames / (float)framesASecond, 0.45f, 0.65f);
    }

    /// <summary>Flame that was fired to the right flies on there, while new flame goes to the left.</summary>
    [Fact]
    public void NoFireHangsBetweenTheJetsOfAPetThatTurnsAround()
    {
        using var drive = Alone("miner");
        var jet = Flamethrower.Create(World.I.Stage, order: 0, Flamethrower.Profile.Pet());
        Vector2 mouth = new(0, 60);
        void Fire(int side, int frames)
        {
            for (; frames > 0; frames--) jet.Tick(1 / 60f, fire: true, mouth, new(side, 0), groundY: 0, shown: false);
        }
        Fire(side: 1, frames: 8);
        Fire(side: -1, frames: 6);
        bool[] burns = [.. new[] { -15, 15, 45 }.Select(x => jet.Touches(mouth + new Vector2(x, 0), extra: 3))];
        Assert.Equal([true, false, true], burns);
    }

    /// <summary>A pet that has burnt something in a strait turns back to the land.</summary>
    [Fact]
    public void FireStaysWhereItHasLandedWhenThePetTurnsToHigherGround()
    {
        using var drive = Alone("miner");
        var jet = Flamethrower.Create(World.I.Stage, order: 0, Flamethrower.Profile.Pet());
        float LowestAfterASecond(bool fire, float ground)
        {
            for (int i = 0; i < 60; i++)
                jet.Tick(1 / 60f, fire, at: new(0, 40), dir: new(0, -1), ground, shown: true);
            return jet.Object.Find("fire").Position.Y;
        }
        LowestAfterASecond(fire: true, ground: -22);
        float lowest = LowestAfterASecond(fire: false, ground: -22);
        Assert.Equal((lowest, true), (LowestAfterASecond(fire: false, ground: 0), jet.Busy));
    }

    [Fact]
    public void FireAndSmokeOnTheStreetAreNotSeenInTheRoomThatThePetEnters()
    {
        using var v = new Explorer("--hangar", "--pet=flame");
        var (pet, hangar) = (ThePet, v.World.Hq.Hangar.Guests);
        v.Stand(hangar.DoorX);
        var foe = Foe(v.World, away: 110);
        foe.Enabled = false;
        v.Party.Until(() => foe.OnFire, 6);
        v.PassDoor(hangar);
        var smoke = pet.Object.Find("pet_flame_cough").Get<SpriteRenderer>();
        v.Party.Until(() => pet.InRoom && pet.Spr.Color.A > 0.6f, 4);
        // What it has coughed in the room is still in front of its mouth.
        Assert.True(!smoke.Enabled || smoke.Object.Position.X > pet.X);
        v.Party.Until(() => pet.Spr.Color.A > 0.99f, 4);
        var flame = v.World.Stage.GetAll<Flamethrower>().Single();
        Assert.Equal((true, false), (flame.Busy, flame.Object.Find("fire").Get<MeshRenderer>().Enabled));
    }

    [Fact]
    public void TheFlameEatsThroughACreaturesCoverWithoutLightingIt()
    {
        using var drive = Alone("flame");
        var roller = World.I.Hatch(BeastParts.Roller.Make(), side: 1);
        (roller.X, roller.Enabled) = (drive.Hero.X + 100, false);
        Assert.True(roller.Shielded);
        drive.Party.Until(() => !roller.Shielded || roller.OnFire, 30);
        Assert.False(roller.OnFire);
    }

    [Fact]
    public void TheAuroraHoldsAGroupUntilItsCloudFades()
    {
        using var drive = Alone("aurora");
        Enemy[] group = [Foe(World.I, away: 280), Foe(World.I, away: 310)];
        drive.Party.Until(() => group.All(foe => foe.Spellbound), 8);
        // The cloud lasts for 10 seconds (Pet.Cfg.auroraLife).
        drive.For(8);
        Assert.All(group, foe => Assert.True(foe.Spellbound));
        Assert.Single(World.I.Stage.GetAll<AuroraCloud>());
        drive.For(3);
        Assert.All(group, foe => Assert.False(foe.Spellbound));
    }

    [Fact]
    public void TheDoctorHealsARobotAndRaisesItsWreck()
    {
        using var drive = Alone("doctor");
        var (w, robot) = (World.I, Patient(World.I));
        float x = robot.X;
        drive.For(Robot.HpMax / 4 / Pet.Cfg.doctorHeal + 3, each: () => robot.X = x);
        Assert.Equal(Robot.HpMax, robot.Hp);

        int whole = w.Robots.Count;
        robot.Damage(Robot.HpMax);
        drive.Party.Until(() => w.Robots.Count < whole, 5);
        drive.Party.Until(() => w.Robots.Count == whole, 40);
    }

    /// <summary>
    /// The ends of two settings: with a short beam, or from high up, the pet would hover out of its patient's reach for good.
    /// </summary>
    [Theory]
    [InlineData(20, 50)]
    [InlineData(140, 160)]
    public void TheDoctorComesDownUntilItsBeamReaches(float range, float hover)
    {
        using var drive = Alone("doctor");
        (Pet.Cfg.doctorRange, Pet.Cfg.doctorHover) = (range, hover);
        drive.For(3);
        var robot = Patient(World.I);
        float x = robot.X, hurt = robot.Hp;
        // By day a robot also mends by itself, but not as fast.
        drive.For(5, each: () => robot.X = x);
        Assert.True(robot.Hp > hurt + Pet.Cfg.doctorHeal);
    }

    /// <summary>The beam is drawn in front of the whole street, and so would lie over the room as well.</summary>
    [Fact]
    public void WhoIsInARoomDoesNotSeeThePartnersDoctorHealOutside()
    {
        using var v = new Explorer("--coop", "--secret");
        v.Party.Seconds(6);
        // As over the network, each has a view of his own; half a screen can't be had without a window.
        Lockstep.On = Lockstep.Pair = true;
        var room = Scenes.First<SecretCabin>().Guests;
        PetHallTests.Buy(PetHall.Index("doctor"), seat: 1);
        v.Stand(room.DoorX + 60, seat: 1);
        v.PassDoor(room);
        var robot = Patient(v.World);
        float x = robot.X;
        var beam = v.World.Stage.Find("heal beam").Get<MeshRenderer>();
        v.Party.Until(() =>
        {
            robot.X = x;
            return beam.Enabled;
        }, 20);
        Assert.Equal(World.ViewOnlyLayer(seat: 1), beam.Object.Layer);
    }

    [Fact]
    public void APetThatKeepsFartherBehindThanItMayFallBackStillComesToRest()
    {
        using var drive = Alone("aurora");
        Pet.Cfg.keepGap = Pet.Cfg.followGap + 50;
        drive.Hero.X += 400;
        drive.Party.Until(() => ThePet.State == Pet.Mode.Fidget, 25);
    }

    [Theory]
    [InlineData("flame")]
    [InlineData("aurora")]
    [InlineData("doctor")]
    public void WhatIsOnlyShownHasNoSayInItsWork(string key)
    {
        List<float> Story(int looks)
        {
            using var drive = Alone(key);
            SharedRandom.Seed(looks);
            var (pet, foe, robot, story) = (ThePet, Foe(World.I), Patient(World.I), new List<float>());
            var twin = PetKind.Of(key).Spawn(World.I, pet.X - 20, seat: 0);
            drive.For(14, each: () => story.AddRange(pet.X, twin.X, twin.Stand.Y, foe.X, foe.Hp, robot.Hp));
            return story;
        }
        Assert.Equal(Story(1), Story(2));
    }
}
