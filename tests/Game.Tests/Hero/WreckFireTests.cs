using Game.Tests.Creatures;
using Tarnwel;

namespace Game.Tests.Hero;

public class WreckFireTests
{
    /// <summary>Where a walker blew up, the ground burns for six seconds, thirty pixels to each side and upward.</summary>
    [Theory]
    [InlineData(28, 0,  1, true)]
    [InlineData(32, 0,  1, false)]
    [InlineData(0,  31, 1, false)]
    [InlineData(0,  0,  7, false)]
    public void WhatStandsInItBurns(float aside, float up, float after, bool burns)
    {
        using var drive = new Drive("--peace");
        var world = drive.Party.World;
        WreckFire.Spawn(world, 900);
        drive.For(after);
        var beast = new SceneObject("beast", world.Stage).Add<Dummy>();
        beast.Object.Position = new(900 + aside, up);
        world.Enemies.Add(beast);
        drive.For(0.5f);
        Assert.Equal(burns, beast.OnFire);
    }
}
