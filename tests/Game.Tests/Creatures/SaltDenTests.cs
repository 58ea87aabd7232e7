using Game.Tests.Drawn;
using Game.Tests.Machines;
using Tarnwel;

namespace Game.Tests.Creatures;

public class SaltDenTests
{
    static SaltRock Den => SaltRock.I;
    static SaltOozeOut Ooze => Scenes.First<SaltOozeOut>();
    static SaltClaw[] Claws => [.. Scenes.All<SaltClaw>().OrderBy(claw => claw.Index)];
    static string SaveKey => "--save=" + Path.Combine(Folders.Persistent, "den.json");

    static Party Play(string keys)
    {
        var party = new Party(["--seed=5", .. keys.Split(' ')]);
        party.Frames(3);
        return party;
    }

    /// <summary>Lets all claws die after a tenth of a second, and waits for the ooze, the boss, which then comes out.</summary>
    static Party WithOoze(string keys = "--saltrock")
    {
        var party = Play(keys + " --saltrise=0.1");
        party.Until(() => Den.OutStanding, 12);
        party.Seconds(1);
        return party;
    }

    /// <summary>
    /// Aims this number of rockets at the ooze, and lets them land. Each knocks off two of its thirty plates of crust.
    /// </summary>
    static void Salvo(int rockets)
    {
        var spots = Enumerable.Range(0, rockets).Select(_ => Den.Claim(Den.AimPoint, out var at) ? at : default).ToArray();
        foreach (var at in spots) Den.Blast(at, radius: 0, damage: 10);
    }

    static int Plates => Ooze.CaptureCrust().Count(grown => grown > 0);

    /// <summary>
    /// A titan can't fire at what is under its feet, and only under a blue sky does the crust stay off for long enough.
    /// For a pilot who only stands and fires, the ooze at full strength is a close match, which its defenders' dice decide, so
    /// here it is half as strong; the pilot of CampaignTests beats it at full strength.
    /// </summary>
    [Theory]
    [InlineData("--warlord=salt")]
    [InlineData("--warlord=saltleft")]
    public void ASquadTakesItsClawsAndATitanTheOoze(string keys)
    {
        using var party = Play($"{keys} --oxygen --peace");
        GameConfig.I.bosses.saltHp *= 0.5f;
        var ride = new TitanRide(party);
        ride.WalkTo(Den.SafeX + 40 * Den.Out);
        // The warlord, who leads the squad, has come within 230 pixels of the den.
        party.Until(() => Den.ToRight(Warlord.Of(Den.Side).X) > -230, 120);

        // The titan is the bait.
        ride.Fight(() => Den.ToWorld(120), () => Claws.All(claw => !claw.Alive), 120);
        ride.Fight(() => Den.AimX, () => Den.OutStanding, 15);
        Assert.Equal(Den.MaxHp, Den.HpNow);

        ride.Fight(() => Den.AimX, () => !Den.Alive, 300);
        party.Until(() => Scenes.First<SaltBurst>() != null, 4);
    }

    /// <summary>
    /// On the day of the release creatures leave long before its hour. A claw that left would be missing as if it were dead.
    /// </summary>
    [Fact]
    public void TheTreesReleaseDoesntDriveItsClawsAway()
    {
        using var party = Play("--saltrock --peace");
        party.World.worldTree.BurstOxygen(toNoon: 50, unpaid: 0);
        party.Seconds(3);
        Assert.Equal(3, Claws.Count(claw => claw.Alive));
    }

    [Theory]
    [InlineData("--saltrock")]
    [InlineData("--saltrock=left")]
    public void TheClawsStrikeInTurnAtWhoStandsWithinTheirReach(string keys)
    {
        using var party = Play(keys);
        var (w, claws, turns) = (party.World, Claws, new List<int>());
        party.Seconds(6);
        Assert.All(claws, claw => Assert.Equal(SaltClaw.Act.Rest, claw.Doing));

        // Grabbed, as if something held him, he neither leaves nor shoots.
        var gunner = w.SpawnRobot(Den.Side, Den.FrontX, Robot.Role.Gunner);
        (gunner.X, gunner.Grabbed, gunner.Hp) = (Den.ToWorld(-60), true, 100);
        party.Until(() =>
        {
            foreach (var claw in claws) claw.Hp = claw.MaxHp;
            var up = claws.Where(claw => claw.InStrike).ToArray();
            Assert.True(up.Length <= 1);
            // For each pixel of a layer the shader goes through the whole arm, so the layer in the soil must end at the ground.
            Assert.All(Den.Object.GetAll<SpriteRenderer>(), static layer =>
                Assert.False(layer is { Enabled: true, Object.Name: "salt_arm_under" } && layer.Bounds.Top > 3));
            if (up is [{ Doing: SaltClaw.Act.Stand } one] && turns.LastOrDefault(-1) != one.Index) turns.Add(one.Index);
            return turns.Count == 4;
        }, 60);
        Assert.Equal([0, 1, 2, 0], turns);
        Assert.True(gunner.Hp <= 100 - 4 * GameConfig.I.bosses.saltClawDamage);
    }

    /// <summary>Baits the claws, and returns the one that has come up.</summary>
    static SaltClaw ClawThatStrikes(Party party)
    {
        var bait = party.World.SpawnRobot(Den.Side, Den.FrontX, Robot.Role.Gunner);
        (bait.X, bait.Grabbed, bait.Hp) = (Den.ToWorld(-60), true, 100);
        SaltClaw up = null;
        party.Until(() => (up = Claws.FirstOrDefault(claw => claw.Targetable)) != null, 20);
        return up;
    }

    /// <summary>A shader draws its arm, so it has no pictures that flames could cover.</summary>
    [Fact]
    public void AClawIsSeenToBurnAndGoesOnBurningUnderTheSandUntilItDies()
    {
        using var party = Play("--saltrock --peace");
        var up = ClawThatStrikes(party);
        // Flames fly right in front of the arm, and all that a strike throws up flies farther in front.
        int Flames() => Scenes.All<SpriteRenderer>().Count(r => r.Object.Name == "prim" && r.Order == up.Spr.Order + 2);
        Assert.Equal(0, Flames());
        up.Ignite();
        party.Seconds(0.7f);
        Assert.InRange(Flames(), 12, 60);
        party.Until(() => up.Underground, 10);
        party.Seconds(1);
        Assert.Equal(0, Flames());
        // It loses one hit point per second, and no more under a burning wreck.
        WreckFire.Spawn(party.World, up.X);
        float hp = up.Hp;
        party.Seconds(2);
        Assert.Equal(hp - 2, up.Hp, 0.3f);
        party.Until(() => !up.Alive, up.Hp + 1);
    }

    /// <summary>A laser hits in every frame. If each hit threw splinters, no motes would be left for anything else.</summary>
    [Fact]
    public void ALaserDoesNotHideTheFightBehindAClawsSplinters()
    {
        using var party = Play("--saltrock --peace");
        var up = ClawThatStrikes(party);
        // The shapes that are painted in a frame before the laser hits, and the most that its splinters add to them.
        int before = Painter.I.Drawn + Painter.I.Culled, most = 0;
        for (int i = 0; i < 60; i++)
        {
            up.Hit(0.01f, Harm.Laser, up.AimPoint);
            party.Frames();
            most = Math.Max(most, Painter.I.Drawn + Painter.I.Culled - before);
        }
        Assert.InRange(most, 50, 400);
    }

    [Fact]
    public void AHerosRebirthDoesNotCostItItsClaws()
    {
        using var party = Play("--saltrock");
        party.World.RespawnMorning();
        party.Frames();
        Assert.Equal(3, party.World.Enemies.Count(enemy => enemy is SaltClaw { Alive: true }));
    }

    /// <summary>
    /// A machine that blows up at the den must not win the first half of the fight for its player. It stands at "at", which is
    /// below 0 in front of the den; "left" of the three claws must live on.
    /// </summary>
    [Theory]
    [InlineData(false, -60, 2)]   // The claw that has struck the walker stands in its blast.
    [InlineData(true, -450, 3)]
    public void ABlastSparesTheClawsUnderTheSand(bool titan, float at, int left)
    {
        using var party = Play("--saltrock");
        var (w, hero) = (party.World, party.World.hero);
        if (titan)
        {
            TitanField.Spawn(w, Den.ToWorld(at));
            TitanField.I.Hit(1000);
            party.Until(() => !TitanField.I.Lives(), 10);
        }
        else
        {
            (hero.X, hero.Energy) = (Den.ToWorld(at), 0);
            party.Until(() => hero.Status == Protagonist.Life.Crawling, 30);
        }
        // The walker's wreck burns for six seconds.
        party.Seconds(7);
        Assert.InRange(Claws.Count(claw => claw.Alive), left, 3);
    }

    [Fact]
    public void TheWaveOfSandThrowsAWalkerBack()
    {
        using var party = Play("--saltrock --saltrise=0.1");
        party.Seconds(7);
        var hero = party.World.hero;
        hero.X = Den.ToWorld(-10);
        party.Until(() => Den.OutStanding, 5);
        Assert.InRange(Den.ToRight(hero.X), -200, -11);
    }

    /// <summary>Within a frame, robot and wave may run past each other.</summary>
    [Fact]
    public void TheWaveOfSandThrowsWhoeverRunsIntoIt()
    {
        using var party = Play("--saltrock --saltrise=0.1 --peace");
        party.Until(() => Ooze.Started, 12);
        var robots = Enumerable.Range(0, 8)
            .Select(i => party.World.SpawnRobot(Den.Side, Den.ToWorld(-60 - 1.5f * i), Robot.Role.Builder)).ToHashSet();
        for (int i = 0; i < 60; i++)
        {
            foreach (var robot in robots) robot.X += 5 * Den.Side;
            party.Frames();
            robots.RemoveWhere(static robot => robot.Pos.Y > 0);
        }
        Assert.Empty(robots);
    }

    [Theory]
    [InlineData("--saltrock", 30)]
    [InlineData("--saltrock --oxygen", 0)]
    public void OnlyBareIsItHurtAndItsCrustGrowsBackUnlessTheSkyIsBlue(string keys, int platesLater)
    {
        using var party = WithOoze(keys);
        Salvo(14);
        Den.Damage(50, Den.Side, who: null);
        Assert.Equal((2, 0f), (Plates, Den.HpLost));

        // The fifteenth rocket takes the last two plates. Then the bullets' 50 hurt it, and two more rockets with 10 each.
        Salvo(1);
        Den.Damage(50, Den.Side, who: null);
        Salvo(2);
        Assert.Equal((0, 70f), (Plates, Den.HpLost));
        party.Seconds(3);
        Assert.Equal(platesLater, Plates);
    }

    [Fact]
    public void BareItAnswersASalvoWithFogInWhichRocketsBurst()
    {
        using var party = WithOoze();
        var inFog = new Vector2(Den.ToWorld(125), 150);
        Salvo(15);
        party.Frames(2);
        Assert.Equal(0, Den.Fog(inFog));

        Salvo(1);
        party.Seconds(3);
        // As thick as fog gets.
        Assert.Equal(1.2f, Den.Fog(inFog), 0.05f);
        Assert.Contains(Enumerable.Range(0, 200), _ => Den.FogBurst(inFog, 1 / 60f));
        Assert.DoesNotContain(Enumerable.Range(0, 200), _ => Den.FogBurst(inFog with { X = Den.SafeX }, 1 / 60f));
        party.Seconds(6);
        Assert.Equal(0, Den.Fog(inFog));
    }

    [Fact]
    public void ItsMouthFallsAsleepForGoodWithTheBoss()
    {
        using var party = Play("--saltrock --night");
        party.Until(() => Den.Mouth.Active, 5);
        Den.RestoreKilled();
        Den.Mouth.Wake();
        party.Frames(2);
        Assert.False(Den.Mouth.Active);
    }

    [Fact]
    public void ItsQuakeAndItsSiegeWaitForAHeroWhoIsInSpace()
    {
        using var party = Play("--saltrock --saltrise=0.1");
        party.Seconds(2);
        Den.Guard.Hit();
        party.World.HoldTime(on: true);
        party.Seconds(30);
        Assert.DoesNotContain(party.World.Enemies, Defends);
        party.World.HoldTime(on: false);
        party.Seconds(1);
        Assert.Contains(party.World.Enemies, Defends);
        Assert.False(Ooze.Started);

        static bool Defends(Enemy enemy) => !float.IsNaN(enemy.GuardedX);
    }

    [Fact]
    public void ABesiegedDenSendsOutDefendersUntilItIsLeftAlone()
    {
        using var party = WithOoze();
        var enemies = party.World.Enemies;
        Assert.Empty(enemies);
        Salvo(1);
        party.Seconds(GameConfig.I.bosses.bossSiegeAfterHit + 0.5f);
        var sent = enemies.ToArray();
        Assert.NotEmpty(sent);
        party.Seconds(6);
        Assert.Empty(enemies.Except(sent));
    }

    [Fact]
    public void WoundsThatNobodySawOpenBeforeTheEyesOfWhoComesBack()
    {
        // Without a window nothing is ever seen.
        using var window = new WindowParty(["--seed=5", "--saltrock", "--saltrise=0.1", "--peace"]);
        var party = window.Party;
        party.Until(() => Den.OutStanding, 12);
        party.Seconds(1);
        Salvo(15);
        Salvo(30);
        party.Seconds(4);
        Assert.True(Den.HpLost > 0);
        // Drops of juice fly right in front of the ooze.
        int order = Ooze.Object.Find("body").Get<SpriteRenderer>().Order + 1;
        int Drops() => Scenes.All<SpriteRenderer>().Count(r => r.Object.Name == "prim" && r.Order == order);
        (party.World.hero.X, window.Draws) = (Den.ToWorld(-60), true);
        party.Until(() => Drops() >= 8, 3);
    }

    [Fact]
    public void KilledWhereNobodyLooksItStillBurstsWholeAndEarnsItsAward()
    {
        // A slot whose last party was lost has no tutorial; the desert has no room for its pen.
        using (new Party("--seed=5", "--saving")) SaveGame.SlotDied();

        // Only a game in a window hands out awards.
        using var window = new WindowParty(["--seed=5", "--biome=desert", "--bosskill", "--saving"]);
        var party = window.Party;
        party.World.hero.X = 0;
        party.Until(() => Scenes.First<SaltBurst>() != null, 20);
        var shards = Scenes.First<SaltBurst>().Object.GetAll<SpriteRenderer>();
        Assert.InRange(shards.Sum(shard => shard.Sprite.Texture.Pixels.ToArray().Count(p => p.A > 0)), 6000, 12000);
        List<Achievements.Kind> got = [];
        Achievements.GotList(got);
        Assert.Contains(got, kind => kind.Id == "salt_boss");
        party.Seconds(28);
        Assert.Null(Scenes.First<SaltBurst>());
    }

    /// <summary>A quake that was under way when the party was saved counts as over, so that the ooze is out at once.</summary>
    [Theory]
    [InlineData("claws",   2, false, true)]
    [InlineData("quake",   0, true,  true)]
    [InlineData("rising",  0, true,  true)]
    [InlineData("wounded", 0, true,  true)]
    [InlineData("dying",   0, false, false)]
    public void TheFightGoesOnFromASave(string phase, int claws, bool oozeOut, bool alive)
    {
        float[] clawHp, crust;
        float lost;
        using (var party = Play("--saltrock " + SaveKey))
        {
            Reach(party, phase);
            Den.Capture(out clawHp, out _, out crust);
            lost = Den.HpLost;
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party(SaveKey);
        Den.Capture(out var clawHpNow, out _, out var crustNow);
        Assert.Equal((claws, oozeOut, alive, lost),
            (next.World.Enemies.Count(e => e is SaltClaw), Den.OutStanding, Den.Alive, Den.HpLost));
        Assert.Equal(clawHp, clawHpNow);
        if (oozeOut) Assert.Equal(crust?.Sum() ?? 30, crustNow.Sum(), 1f);

        next.Seconds(12);
        Assert.Equal(oozeOut, Den.OutStanding);
        Assert.Null(Scenes.First<SaltBurst>());
    }

    /// <summary>Only what was knocked off stays off under a blue sky, not what hadn't grown yet.</summary>
    [Fact]
    public void SavedWhileItRisesUnderABlueSkyItStillGetsItsCrust()
    {
        using (var party = Play("--saltrock --oxygen --saltrise=0.1 " + SaveKey))
        {
            party.Until(() => Ooze.Started, 12);
            party.Seconds(1);
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party(SaveKey, "--oxygen");
        next.Seconds(4);
        Assert.Equal(30, Plates);
    }

    static void Reach(Party party, string phase)
    {
        Claws[0].Perish();
        Claws[1].Hp -= 5;
        if (phase == "claws") return;
        foreach (var claw in Claws) claw.Perish();
        party.Seconds(4);
        if (phase == "quake") return;
        party.Seconds(5.5f);
        if (phase == "rising") return;
        party.Seconds(3);
        Salvo(15);
        Salvo(phase == "dying" ? 99 : 30);
        party.Seconds(1.5f);
    }

    [Fact]
    public void EveryCrystalOfTheTablesIsWhereItsSheetHasIt()
    {
        using var party = Play("--saltrock");
        foreach (var side in new[] { SaltRockKit.Right, SaltRockKit.Left })
        {
            var sheet = Tex.Raw(side.Sheet);
            var pixels = Tex.Sheet(sheet);
            bool Inked(SaltRockKit.Piece piece, Vector2 at) =>
                pixels[(int)(piece.RectX + at.X - piece.X) + (int)(piece.RectY + at.Y - piece.Y) * sheet.Width].A > 0;
            Assert.Equal(78, side.Pieces.Length);
            Assert.DoesNotContain(side.Pieces,
                piece => piece.IsCrystal && !Inked(piece, piece.Root + piece.Axis * piece.Length * 0.6f));
        }
    }
}
