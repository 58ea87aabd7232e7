/*
 * Plays the life of a crawler, which a fallen robot leaves behind: it crawls toward the base,
 * turns round near the middle, rises as a robot when charged, or crumbles when its time is out.
 * Each test starts its own Party or Drive, then changes settings in GameConfig.I before it forges
 * a crawler, and steps the time itself. Crawler.All and GameConfig.I are static, so one party is
 * disposed before the next begins. The last test steps the preview and its aura by hand, without a
 * crawler in the world.
 */
using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Robots;

public class CrawlerTests
{
    static string Parts(RobotSave who) => $"{who.head} {who.body} {who.chassis} {who.side} {who.camp} {who.speed}";

    [Fact]
    public void FallenGunnersCrawlHomeAndABeamRaisesTheSameRobots()
    {
        using var drive = new Drive("--crawlers", "--peace");
        var w = drive.Party.World;
        // Taken before the gunners fall, and sorted, because the beam raises the nearest crawler
        // first and not in this order.
        string[] gunners = [.. w.Robots.Select(robot => Parts(robot.Capture())).Order()];
        drive.Party.Until(() => Crawler.All.Count == 3, 3);
        // Matched by index with Crawler.All after the crawl, so no crawler may join or leave the
        // list until then.
        float[] fell = [.. Crawler.All.Select(crawler => crawler.X)];
        drive.For(12);
        Assert.Empty(w.Robots);
        // They crawl at 16 pixels per second, with pauses of random length.
        for (int i = 0; i < fell.Length; i++) Assert.InRange(fell[i] - Crawler.All[i].X, 15, 130);

        float purse = drive.Hero.Energy;
        var raised = new List<string>();
        // Gives up after 3600 frames, one minute; a crawler still lying then shows as a missing
        // entry in raised.
        for (int i = 0; i < 60 * 60 && Crawler.All.Count > 0; i++)
        {
            // The sign of the offset is the way the hero walks; once the beam would hit a crawler,
            // he stands still.
            float off = Crawler.All.MinBy(crawler => Math.Abs(crawler.X - drive.Hero.X)).X - drive.Hero.X;
            bool aimed = w.FindBeamTarget(drive.Hero) is Crawler;
            // After each crawler the beam stays off until its button is released, so that happens every two seconds.
            drive.For(1 / 60f, aimed ? 0 : Math.Sign(off), beam: aimed && i % 120 > 0);
            // No robot was left before the raising, so a count above raised.Count means a new one,
            // which stands last in the list.
            if (w.Robots.Count > raised.Count) raised.Add(Parts(w.Robots[^1].Capture()));
        }
        Assert.Equal(gunners, raised.Order());
        // Each has cost a gram.
        Assert.Equal(3, purse - drive.Hero.Energy, 0.05f);
        drive.For(1);
        Assert.Empty(Scenes.All<Crawler>());
    }

    [Fact]
    public void ARescueBringsBackARobotWhoseChassisHasAnotherNameToday()
    {
        using var party = new Party("--seed=5", "--peace");
        var w = party.World;
        var saved = new CrawlerSave { x = 700, left = 100 };
        (saved.robot.head, saved.robot.body, saved.robot.chassis) =
            (RobotParts.SoldierHead.Sheet, RobotParts.WarBody.Sheet, "chassis_hero_wheels");
        w.ResumeCrawlers(new() { crawlers = [saved] });
        Crawler.All[0].Charge(9);
        Assert.Equal("chassis_worker_wheels", Assert.Single(w.Robots).ChassisSheet);
    }

    [Fact]
    public void ItTurnsAwayBeforeTheMiddleOfTheBaseAndComesBack()
    {
        using var party = new Party("--seed=5", "--peace");
        var (w, cfg) = (party.World, GameConfig.I.robots);
        (cfg.crawlerSpeed, cfg.crawlerPause, cfg.crawlerPauseSpread) = (60, 0, 0);
        // It turns at 150 and crawls back by 42 to 70; either may be a stride of 14 late.
        (cfg.crawlerTurn, cfg.crawlerBack) = (150, 70);
        // It starts 110 pixels outside the turning point, less than two seconds away at this
        // speed.
        w.ForgeCrawler(w.HomeX + 260, RobotParts.Weapon.Laser);
        var crawler = Crawler.All[0];
        party.Until(() => crawler.Facing > 0, 10);
        Assert.InRange(crawler.X - w.HomeX, 150 - 14, 150);
        party.Until(() => crawler.Facing < 0, 10);
        // The way back counts from the 150 mark, not from where it really turned: 192 to 234
        // pixels from the base.
        Assert.InRange(crawler.X - w.HomeX, 150 + 42, 150 + 70 + 14);
    }

    [Fact]
    public void WhenItsTimeIsOutItCrumblesAlsoAcrossASave()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "crawler.json");
        Color color;
        int frame;
        using (var party = new Party("--seed=5", "--peace", save))
        {
            (GameConfig.I.robots.crawlerRescue, GameConfig.I.robots.crawlerRescueSpread) = (5, 0);
            party.World.ForgeCrawler(700, RobotParts.Weapon.Rockets);
            var crawler = Crawler.All[0];
            party.Seconds(4);
            // Its five seconds begin again.
            crawler.FreshDay();
            // Eight seconds have passed in all, so it still accepts charge only because its five
            // began again.
            party.Seconds(4);
            Assert.True(crawler.CanAccept());
            party.Seconds(1.1f);
            Assert.Equal(0, crawler.Charge(5));
            // It is saved halfway through its crumbling.
            party.Seconds(0.54f * GameConfig.I.robots.crawlerCrumble * World.DayLength);
            (color, frame) = (crawler.Spr.Color, Tex.FrameOf(crawler.Spr.Sprite));
            Assert.True(party.World.WriteSave());
        }
        using var again = new Party(save, "--peace");
        again.Frames(2);
        var resumed = Assert.Single(Crawler.All);
        // The same color and frame show that the crumbling goes on from where it was saved.
        Assert.Equal((color, frame, false), (resumed.Spr.Color, Tex.FrameOf(resumed.Spr.Sprite), resumed.CanAccept()));
        // About 0.46 of the crumbling is left; one that started over would miss this limit.
        again.Until(() => Crawler.All.Count == 0, 0.5f * GameConfig.I.robots.crawlerCrumble * World.DayLength);
    }

    [Theory]
    [InlineData(RobotParts.Weapon.MachineGun, false)]
    [InlineData(RobotParts.Weapon.Rockets, true)]
    [InlineData(RobotParts.Weapon.Laser, true)]
    public void ThePreviewCrawlsInTheAuraOfItsWeapon(RobotParts.Weapon weapon, bool arcs)
    {
        using var party = new Party("--seed=5");
        var demo = new Crawler.Demo(weapon);
        int dots = 0, lines = 0, sparks = 0;
        // The callbacks only count what the aura would draw, and Cell leaves each point as it is.
        var aura = new CrawlerAura(weapon)
        {
            Cell = point => point, Px = (_, _, _) => dots++, Line = (_, _, _, _) => lines++, Spark = (_, _, _, _) => sparks++,
        };
        // Before it is built, it draws nothing.
        aura.Tick(dt: 1, time: 0, power: 1);
        Assert.Equal(0, dots + lines + sparks);
        aura.Build(demo.Body);
        HashSet<Sprite> poses = [];
        for (int i = 0; i < 600; i++)
        {
            demo.Tick(1 / 60f, crawl: true);
            aura.Tick(1 / 60f, i / 60f, power: 1);
            poses.Add(demo.Arm);
        }
        // Over 600 frames, ten seconds, that is more than one dot per frame on average, and the
        // arm shows 16 different sprites.
        Assert.Equal((true, true, arcs, 16), (dots > 600, sparks > 30, lines > 0, poses.Count));
        Assert.InRange(demo.Travel, 25, 170);
    }
}
