using Tarnwel;

namespace Game.Tests.Layout;

public class GroundDecorTests
{
    /// <summary>Draws the views of one or two players, and returns what lies in them.</summary>
    /// <param name="x2">middle of the second player's view; NaN for none</param>
    /// <param name="more">middles and half widths of further windows</param>
    static List<(float X, string Sheet)> Lying(GroundDecor decor, float x, float half, float x2, params (float, float)[] more)
    {
        decor.Draw(x, half, x2, half, more);
        var pieces = World.I.BiomeRoot.Children[^1].Children.Where(o => o.Active && o.Name == "piece");
        return [.. pieces.Select(o => (o.Position.X, o.Get<SpriteRenderer>().Sprite.Texture.Name))];
    }

    [Fact]
    public void ThingsLieWhereTheyLayWhoeverLooks()
    {
        using var party = new Party("--seed=5");
        party.Frames(2);
        var decor = new GroundDecor(party.World.BiomeRoot, GroundDecor.First);

        var alone = Lying(decor, x: 0, half: 320, x2: float.NaN);
        Assert.InRange(alone.Count, 8, 20);
        Assert.Equal(alone, Lying(decor, x: 0, half: 320, x2: 0));

        // Two views and a window that overlap, and a window far away, show each thing once.
        var all = Lying(decor, x: 0, half: 320, x2: 500, (-5000, 100), (940, 100));
        Assert.Equal(all.Count, all.Distinct().Count());
        Assert.Empty(alone.Except(all));
        Assert.Contains(all, thing => thing.X is > -5100 and < -4900);
        Assert.Contains(all, thing => thing.X is > 900 and < 1000);

        Assert.Equal(alone, Lying(decor, x: 0, half: 320, x2: float.NaN));
        Assert.Empty(Lying(new GroundDecor(party.World.BiomeRoot, GroundDecor.Unpainted("")), x: 0, half: 320, x2: float.NaN));
    }

    [Fact]
    public void NothingIsDrawnInFrontOfAScaffold()
    {
        using var party = new Party("--seed=5");
        party.Frames(2);
        var w = party.World;
        new GroundDecor(w.BiomeRoot, GroundDecor.Desert).Draw(camX: 0, halfW: 3000, camX2: float.NaN, halfW2: 0, more: null);
        // Things at a wall, where a scaffold may stand, and all others. Finds don't count: they are buried in the ground.
        var things = w.BiomeRoot.Children[^1].GetAll<SpriteRenderer>()
            .Where(thing => thing.Object.Name != "find")
            .ToLookup(thing => w.Walls.Any(wall => Math.Abs(wall.X - thing.Object.Position.X) < 30), thing => thing.Order);
        Assert.True(things[true].Max() < Entity.BAND_BUILDING);
        Assert.True(things[false].Max() > Entity.BAND_HERO);
    }

    /// <summary>Between whole pixels a thing would tremble against the ground whenever the view glides.</summary>
    [Theory]
    [InlineData("--dome=3")]
    [InlineData("--biome=winter")]
    public void WhatStandsOnTheGroundLiesOnItsPixels(string key)
    {
        using var party = new Party("--seed=5", "--peace", key);
        party.Frames(30);
        var w = party.World;
        SceneObject[] standing = [w.BiomeRoot.Find("decor"), w.Factory.Annex.Object];
        var pictures = standing.SelectMany(thing => thing.GetAll<SpriteRenderer>()).Where(picture => picture.IsOn()).ToList();
        Assert.True(pictures.Count > 10);
        Assert.All(pictures, picture => Assert.Equal(MathF.Round(picture.Bounds.X), picture.Bounds.X));
    }
}
