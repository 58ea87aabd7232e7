using Tarnwel;

namespace Game.Tests.Hero;

/// <summary>
/// Feet don't slide: from one frame of a walk to the next, a sole on the ground moves back exactly as far as the ground.
/// </summary>
public class FootfallTests
{
    /// <param name="pace">pixels by which the ground moves back from frame to frame while the walker sets off or walks</param>
    /// <param name="walkFrames">
    /// number of the walk's frames: from each StopEvery-th of them, a sheet of its own brings the walker to a stop. 0 leaves the
    /// stops out.
    /// </param>
    [Theory]
    [InlineData("hero_walker", 1, HeroWalkerData.Walk)]
    [InlineData("spider_walker", 1, SpiderWalkerData.Walk)]
    [InlineData("tracks_walker", 3, 0)]   // its tracks may slide as it stops: they roll on or back a little
    public void PlantedFeetDontSlide(string walker, int pace, int walkFrames)
    {
        AssertSolesStay($"{walker}_walk", pace, loops: true);
        // The hull sways at rest: one sheet for each height from which the walker can set off.
        foreach (string hull in (string[])["up", "mid", "down"]) AssertSolesStay($"{walker}_start_{hull}", pace);
        // StopEvery is the same for both walkers with legs.
        for (int frame = 0; frame < walkFrames; frame += HeroWalkerData.StopEvery)
            AssertSolesStay($"{walker}_stop_{frame:00}", pace: 0);
    }

    /// <param name="loops">whether the sheet's first frame follows its last one</param>
    static void AssertSolesStay(string sheet, int pace, bool loops = false)
    {
        var frames = Assets.LoadAll<Sprite>("Sprites/" + sheet).Select(SolesOnGround).ToList();
        Assert.NotEmpty(frames);
        if (loops) frames.Add(frames[0]);
        // The pads of tracks, which move by 3 pixels a frame, may be a pixel off. Feet may not.
        int slack = pace / 2;
        for (int i = 1; i < frames.Count; i++)
        {
            var expected = frames[i - 1].Select(sole => (From: sole.From - pace, To: sole.To - pace));
            var planted = from was in expected from now in frames[i] where SameFoot(was, now) select (was, now);
            Assert.True(planted.Any(), $"{sheet} {i}: nothing stands still");
            // A foot that rolls touches the ground with more or less of its sole, so one of the two lies within the other.
            foreach (var (was, now) in planted)
                Assert.True(Within(was, now, slack) || Within(now, was, slack), $"{sheet} {i}: {was} became {now}");
        }
    }

    /// <summary>Whether two soles overlap by more than half of the shorter one.</summary>
    static bool SameFoot((int From, int To) a, (int From, int To) b) =>
        (Math.Min(a.To, b.To) - Math.Max(a.From, b.From)) * 2 > Math.Min(a.To - a.From, b.To - b.From);

    static bool Within((int From, int To) part, (int From, int To) whole, int slack) =>
        part.From >= whole.From - slack && part.To <= whole.To + slack;

    /// <summary>
    /// Returns the soles that stand on the ground, each from its first column of pixels to the one after its last. The ground is
    /// at the frame's pivot. A standing sole is drawn a pixel deep into it, so the row below the pivot shows just these soles.
    /// </summary>
    static List<(int From, int To)> SolesOnGround(Sprite frame)
    {
        var soles = new List<(int From, int To)>();
        int left = (int)frame.Rect.X, row = (int)(frame.Rect.Y + frame.PivotPixels.Y) - 1;
        for (int x = 0; x < frame.Rect.W; x++)
        {
            if (frame.Texture[left + x, row].A == 0) continue;
            if (soles.Count > 0 && soles[^1].To == x) soles[^1] = (soles[^1].From, x + 1);
            else soles.Add((x, x + 1));
        }
        return soles;
    }
}
