namespace Tarnwel;

// What is left of a broken robot: a builder, a miner or a repairman lies where it fell, and a gunner crawls home. Energy can
// raise them again. Others leave nothing.
public sealed partial class World
{
    /// <summary>Lays the wreck of a worker. who: the robot that broke, if it is known.</summary>
    public Wreck LayWreck(float x, Robot.Role job, RobotSave who = null)
    {
        var wreck = Under<Wreck>(Stage);
        var tool = job == Robot.Role.Miner ? Wreck.Repair.Welder : Wreck.Repair.Wrench;
        wreck.Init(Water.Ashore(x, HomeX), RobotParts.BodyFor(job), tool);
        wreck.Remember(who);
        Wrecks.Add(wreck);
        return wreck;
    }

    /// <summary>
    /// Lets a worker's wreck rise out of the ground at x, or a little beside it if another mast there would keep the beam away from
    /// it.
    /// </summary>
    public Wreck UnearthWreck(float x, Robot.Role job, RobotSave who = null)
    {
        var wreck = LayWreck(x, job, who);
        wreck.X = ClearOfMasts(wreck);
        wreck.Emerge();
        return wreck;
    }

    /// <summary>
    /// Returns the nearest place at which the beam can choose the wreck; where it lies, or will land, if there is none near by.
    /// The mounds around a new hero don't count: they sink before he can beam.
    /// </summary>
    public float ClearOfMasts(Wreck wreck) =>
        ClearOfMasts(wreck, wreck.RestX, x => Blockade.HoldHero(ClampToStage(x)) == x && Water.Ashore(x, HomeX) == x);

    /// <summary>
    /// Returns the allowed place nearest to "at" where a beam can choose the thing and all around it; "at" if there is none near by.
    /// Where many robots have broken, it may end up on them.
    /// </summary>
    internal float ClearOfMasts(Entity thing, float at, Func<float, bool> allowed) =>
        ClearOfMasts(thing, at, allowed, onWrecks: false) ?? ClearOfMasts(thing, at, allowed, onWrecks: true) ?? at;

    float? ClearOfMasts(Entity thing, float at, Func<float, bool> allowed, bool onWrecks)
    {
        // Pixels to each side up to which places are tried, towards the base first.
        const int FARTHEST = 60;
        var mast = MastTop(thing) - new Vector2(thing.X, 0);
        int home = Maths.Side(HomeX - at);
        for (int aside = 0; aside <= FARTHEST; aside++)
            for (int way = 1; way >= -1; way -= 2)
            {
                float x = at + way * home * aside;
                // The weed beside the tree may grow later.
                bool underWeed = Math.Abs(mast.X + x - weedPlotX) < Weed.HALF;
                if (!underWeed && allowed(x) && CanLieClear(thing, mast + new Vector2(x, 0), onWrecks)) return x;
            }
        return null;
    }

    /// <summary>Lays a worker's wreck for the unit designer.</summary>
    public void ForgeWreck(float x, Robot.Role job) => LayWreck(x, job);

    /// <summary>
    /// Finds a body or a chassis by its sheet, in the head's own lists first; null if there is none. Old names of sheets are
    /// understood.
    /// </summary>
    public static RobotParts.Part PartBySheet(RobotParts.Head head, string sheet, bool body)
    {
        sheet = RobotParts.Current(sheet);
        foreach (var owner in (RobotParts.Head[])[head, .. RobotParts.Heads])
            if ((body ? owner.Bodies : owner.Chassis).Find(part => part.Sheet == sheet) is { } found) return found;
        return null;
    }

    public static RobotParts.Head CrawlerHead(RobotSave who) =>
        RobotParts.Heads.Find(head => head.Sheet == who.head) ?? RobotParts.SoldierHead;

    public static RobotParts.Part CrawlerPart(RobotSave who, bool body) =>
        PartBySheet(CrawlerHead(who), body ? who.body : who.chassis, body);

    /// <summary>Leaves a crawling wreck where a gunner broke, except on the combat stand.</summary>
    public void DropCrawler(Robot r)
    {
        if (!r.Lives() || r.Job != Robot.Role.Gunner || PolygonOpen) return;
        var who = r.Capture();
        if (MakeCrawler(who, Water.Ashore(HoldX(r.X), HomeX)) is not { } crawler) return;
        crawler.Drop(Math.Max(0, r.Pos.Y));
        RememberSquad(crawler, who);
        if (simLog) Log.Info($"ползун: пал стрелок {who.head} @{Whole(r.X)} — обломок ползёт к дому");
    }

    /// <summary>Notes the squad to which the gunner belonged.</summary>
    static void RememberSquad(Crawler crawler, RobotSave who)
    {
        if (who.squad != 0) (crawler.Lord, crawler.LordRank) = (Warlord.Of(who.squad), who.rank);
    }

    /// <summary>Makes a wreck that crawls; null if the catalogue doesn't know the robot's body.</summary>
    public Crawler MakeCrawler(RobotSave who, float x)
    {
        if (CrawlerPart(who, body: true) is not { } body)
        {
            Log.Warn($"Ползун: корпус «{who.body}» не найден в каталоге — обломка не будет");
            return null;
        }
        var crawler = Under<Crawler>(Stage);
        crawler.Init(x, who, body.Arm, body.Sheet);
        return crawler;
    }

    /// <summary>Adds a crawling wreck with this weapon for the unit designer. It looks towards the middle of the world.</summary>
    public void ForgeCrawler(float x, RobotParts.Weapon weapon)
    {
        var head = RobotParts.SoldierHead;
        var body = head.Bodies.Find(part => part.Arm == weapon) ?? head.Bodies[0];
        int side = Maths.Side(x);
        var who = new RobotSave
        {
            head = head.Sheet, body = body.Sheet, chassis = head.Chassis[0].Sheet,
            hp = 3, x = x, camp = x, side = side, facing = -side,
        };
        MakeCrawler(who, x)?.Drop(0);
    }

    /// <summary>Puts the repaired robot in the place of its crawling wreck.</summary>
    public void RaiseCrawler(Crawler c)
    {
        var who = c.Who;
        RobotParts.Part body = CrawlerPart(who, body: true), chassis = CrawlerPart(who, body: false);
        c.Crumble();
        if (body == null || chassis == null)
        {
            Log.Warn($"Ползун: робот из неизвестных частей {who.head}/{who.body}/{who.chassis} не встанет");
            return;
        }
        var robot = SpawnUnit(Maths.Side(who.side), c.X, CrawlerHead(who), body, chassis);
        Sfx.At("robot_arrive", c.X);
        // The new record has no hit points and no errand, so the robot comes back whole and free.
        robot.Restore(new()
        {
            head = who.head, body = who.body, chassis = who.chassis, side = who.side, camp = who.camp, speed = who.speed,
            x = c.X, facing = c.Facing,
        });
        robot.Arrive();
        if (c.Lord.Lives()) c.Lord.Rejoin(robot, c.LordRank);
        if (simLog) Log.Info($"ползун: спасён @{Whole(c.X)} — встаёт {who.body}/{who.chassis}");
    }

    /// <summary>Saves the crawling wrecks, except those on a test stand.</summary>
    public void CaptureCrawlers(SaveData d)
    {
        foreach (var crawler in Crawler.All)
            if (crawler.Lives() && crawler.Saveable && crawler.Object.Parent == MainStage) d.crawlers.Add(crawler.Capture());
    }

    public void ResumeCrawlers(SaveData d)
    {
        foreach (var saved in d.crawlers)
        {
            if (saved?.robot != null) MendParts(saved.robot);
            if (saved?.robot == null || MakeCrawler(saved.robot, saved.x) is not { } crawler) continue;
            crawler.X = saved.x;
            crawler.Resume(saved);
            RememberSquad(crawler, saved.robot);
        }
    }
}
