/*
 * Reloads the scene in a running party and checks that the colossus's texture is gone while the
 * walking hero's lives on, and that the colossus's pixels can then be read again.
 */
using Tarnwel;

namespace Game.Tests.Render;

public class GiantSheetTests
{
    [Fact]
    public void AGiantsSheetsAreFreedWithItsWorldAndLoadAgainWhenWanted()
    {
        using var party = new Party("--seed=5");
        Tex.Warm(Tex.COLOSSUS);
        Sprite giant = Tex.One("colossus_body"), hero = Tex.One("hero_walker_walk");
        Scenes.Reload();
        party.Frames(2);
        Assert.Equal((false, true), (giant.Texture.Lives(), hero.Texture.Lives()));
        Assert.NotEmpty(Tex.Pixels(Tex.One("colossus_body"), out _, out _));
    }
}
