using Tarnwel;

namespace Game.Tests.Drawn;

/// <summary>A load or a flight raises a second world in the same program, which must look no poorer than the first.</summary>
public class NextWorldTests
{
    /// <summary>The sheets of the largest machines and buildings are unloaded with each world. The lamps on them are cut from these.</summary>
    [Theory]
    [InlineData("--intitan", "titan_idle_torso_lamp")]
    [InlineData("--incolossus", "colossus_body_lamp")]
    public void LampsOfGiantsShineAgain(string key, string lamp)
    {
        using var party = new WindowParty(["--seed=5", key]);
        party.Party.Seconds(1);
        Assert.True(Lit());
        party.NextWorld();
        party.Party.Seconds(1);
        Assert.True(Lit());

        bool Lit() => Scenes.All<SpriteRenderer>().Any(r => r.Enabled && r.Sprite.Alive()?.Name.StartsWith(lamp) == true && r.Sprite.Texture.Lives());
    }
}
