namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Remembers who lies there, when it is given.</summary>
    [Unbuilt] public Wreck LayWreck(float x, Robot.Role job, RobotSave who = null) => null;
    [Unbuilt] public void ForgeWreck(float x, Robot.Role job) { }

    /// <summary>A part by its sheet, looked for in the head's own lists first.</summary>
    public static RobotParts.Part PartBySheet(RobotParts.Head head, string sheet, bool body)
    {
        foreach (var owner in (RobotParts.Head[])[head, .. RobotParts.Heads])
            if ((body ? owner.Bodies : owner.Chassis).Find(part => part.Sheet == sheet) is { } found) return found;
        return null;
    }

    /// <summary>A shot gunner crawls home.</summary>
    [Unbuilt] public void DropCrawler(Robot r) { }
    [Unbuilt] public Crawler MakeCrawler(RobotSave who, float x) => null;
    [Unbuilt] public void ForgeCrawler(float x, RobotParts.Weapon weapon) { }
    [Unbuilt] public static RobotParts.Part CrawlerPart(RobotSave who, bool body) => null;
    [Unbuilt] public static RobotParts.Head CrawlerHead(RobotSave who) => null;

    /// <summary>Somebody has paid for its rescue.</summary>
    [Unbuilt] public void RaiseCrawler(Crawler c) { }
    [Unbuilt] public void CaptureCrawlers(SaveData d) { }
    [Unbuilt] public void ResumeCrawlers(SaveData d) { }
    [Unbuilt] public void CrawlersSetup() { }
}
