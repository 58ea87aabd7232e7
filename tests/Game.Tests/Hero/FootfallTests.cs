using Tarnwel;

namespace Game.Tests.Hero;

/// <summary>
/// Feet don't slide: from one frame of a walk to the next, a sole on the ground moves back exactly as far as the ground.
/// </summary>
public class FootfallTests
{
    /// <param name="stride">pixels by which the ground moves in a frame of a walk or of its start; in a stop it stands</param>
    /// <param name="stops">frames of a walk; at some of them it can come to a stop, each with a sheet of its own</param>
    [Theory]
    [InlineData("hero_walker", 1, HeroWalkerData.Walk)]
    [InlineData("spider_walker", 1, SpiderWalkerData.Walk)]
    [InlineData("tracks_walker", 3, 0)]   // its tracks roll on or back a little as it stops
    public void PlantedFeetDontSlide(string walker, int stride, int stops)
    {
        Follow($"{walker}_walk", stride, goesRound: true);
        foreach (string from in (string[])["up", "mid", "down"]) Follow($"{walker}_start_{from}", stride);
        for (int step = 0; step < stops; step += HeroWalkerData.StopEvery) Follow($"{walker}_stop_{step:00}", 0);
    }

    static void Follow(string sheet, int stride, bool goesRound = false)
    {
        var steps = Assets.LoadAll<Sprite>("Sprites/" + sheet).Select(Touching).ToList();
        Assert.NotEmpty(steps);
        if (goesRound) steps.Add(steps[0]);
        for (int i = 1; i < steps.Count; i++)
        {
            var moved = steps[i - 1].Select(a => (From: a.From - stride, To: a.To - stride));
            var stay = from a in moved from b in steps[i] where SameFoot(a, b) select (a, b);
            Assert.True(stay.Any(), $"{sheet} {i}: nothing stands still");
            foreach (var (a, b) in stay)
                Assert.True(Within(a, b, stride / 2) || Within(b, a, stride / 2), $"{sheet} {i}: {a} became {b}");
        }
    }

    static bool SameFoot((int From, int To) a, (int From, int To) b) =>
        (Math.Min(a.To, b.To) - Math.Max(a.From, b.From)) * 2 > Math.Min(a.To - a.From, b.To - b.From);

    static bool Within((int From, int To) part, (int From, int To) whole, int slack) =>
        part.From >= whole.From - slack && part.To <= whole.To + slack;

    /// <summary>The soles that stand, from and to in pixels: their outline is the frame's row just below the ground.</summary>
    static List<(int From, int To)> Touching(Sprite frame)
    {
        var runs = new List<(int From, int To)>();
        int left = (int)frame.Rect.X, row = (int)(frame.Rect.Y + frame.PivotPixels.Y) - 1;
        for (int x = 0; x < frame.Rect.W; x++)
        {
            if (frame.Texture[left + x, row].A == 0) continue;
            if (runs.Count > 0 && runs[^1].To == x) runs[^1] = (runs[^1].From, x + 1);
            else runs.Add((x, x + 1));
        }
        return runs;
    }
}
