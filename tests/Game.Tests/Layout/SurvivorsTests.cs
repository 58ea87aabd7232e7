/*
 * Checks the survivors by what is drawn: Shown collects the enabled renderers with a given object
 * name below some object, and the tests compare their number and places while game time passes.
 * One test switches the air at the base on and off, the other watches a settled group for four
 * minutes.
 */
using Tarnwel;

namespace Game.Tests.Layout;

public class SurvivorsTests
{
    static SpriteRenderer[] Shown(SceneObject under, string name = "survivor") =>
        [.. under.GetAll<SpriteRenderer>().Where(r => r.Enabled && r.Object.Name == name)];

    [Fact]
    public void TheyComeOutOneByOneAfterTheRailsWhileTheAirIsGood()
    {
        using var party = new Party("--seed=5", "--cleared");
        var (w, hq) = (party.World, party.World.Hq.Object);
        (int Rails, int People) After(float seconds)
        {
            party.Seconds(seconds);
            return (Shown(hq, "rail").Length, Shown(hq).Length);
        }

        Assert.Equal((0, 0), After(1));
        // The second round shows that bad air resets the sequence: people must again wait for the
        // rails.
        for (int round = 0; round < 2; round++)
        {
            // The rails appear within a second. Then one person after another comes out, each 1 to 2 seconds later.
            (w.OxyForced, w.OxyForcedOn) = (true, true);
            // The waits add up to 1.9, 3.9 and 15.9 seconds of good air. One second for the rails
            // and at most 2 for each of seven people make 15.
            Assert.Equal((3, 0), After(1.9f));
            Assert.InRange(After(2).People, 1, 2);
            Assert.Equal((3, 7), After(12));
            w.OxyForcedOn = false;
            Assert.Equal((0, 0), After(1.1f));
        }
    }

    [Fact]
    public void TheyStayBehindTheirRailsWithOneGirlAmongThemAndLaunchFireworks()
    {
        using var party = new Party("--seed=5", "--survivors", "--peace");
        party.Frames(2);
        var people = Shown(party.World.Stage);
        const string GIRL = "survivor_8";
        Assert.Single(people, person => person.Sprite.Name.StartsWith(GIRL));
        float[] starts = [.. people.Select(person => person.Object.Position.X)];
        for (int second = 0; second < 240; second++)
        {
            party.Seconds(1);
            foreach (var person in people)
            {
                var at = person.Object.Position;
                Assert.NotNull(person.Sprite);
                // Each person stands between the two ends of a rail.
                Assert.Contains(Shown(person.Object.Parent, "rail"), rail =>
                    at - rail.Object.Position is { X: > 0, Y: 0 } from && from.X < rail.Sprite.Rect.W);
            }
        }
        // It is enough that one of them has moved.
        Assert.NotEqual(starts, people.Select(person => person.Object.Position.X));
        Assert.NotNull(Fireworks.I);

        GameConfig.I.worldMap.survivorsOn = 0;
        party.Seconds(1);
        Assert.Empty(Shown(party.World.Stage));
    }
}
