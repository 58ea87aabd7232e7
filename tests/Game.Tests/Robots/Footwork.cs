using Tarnwel;

namespace Game.Tests.Robots;

static class Footwork
{
    /// <summary>Watches some robots walk, and returns the most pixels that one of them moved with still legs.</summary>
    public static float LongestGlide(Party party, IEnumerable<Robot> robots, float seconds)
    {
        var last = robots.ToDictionary(r => r, r => (r.X, Glide: 0f, Shown: (Sprite)null));
        float way = 0, longest = 0;
        for (int i = 0; i < seconds * 60; i++)
        {
            party.Frames();
            foreach (var (robot, was) in last.ToArray())
            {
                var legs = robot.Object.Find("chassis").Get<SpriteRenderer>().Sprite;
                float step = Math.Abs(robot.X - was.X), glide = legs == was.Shown ? was.Glide + step : 0;
                (way, longest) = (way + step, Math.Max(longest, glide));
                last[robot] = (robot.X, glide, legs);
            }
        }
        // They have walked, and none was put elsewhere.
        Assert.InRange(way, 50, 5000);
        return longest;
    }
}
