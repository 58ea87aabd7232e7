/*
 * Sets the world's clock or a player's lift and checks the sky that follows from it. CloudSunEl
 * answers at once from IsNight and CycleT, while fog and sky frame need frames to run.
 * World.SkyFrame is static and is set anew by PlaceView, so each view has to be placed before its
 * sky is read.
 */
using Tarnwel;

namespace Game.Tests.Core;

public class SkyTests
{
    [Fact]
    public void TheSunComesUpForTheCloudsWithoutAJump()
    {
        using var party = new Party("--seed=5");
        var world = party.World;
        float At(bool night, float t)
        {
            (world.IsNight, world.CycleT) = (night, t);
            return world.CloudSunEl();
        }

        // The last tenth of a second of the night and the first of the day: the sun must cross
        // zero between them and rise by less than 0.01.
        float before = At(night: true, World.NightLength - 0.1f), after = At(night: false, 0.1f);
        Assert.True(before < 0 && after >= 0 && after - before < 0.01f);
        Assert.True(At(night: false, World.DayLength * 0.4f) > after);
        // In the afternoon the clouds have no glow of their own.
        Assert.Equal(float.NaN, At(night: false, World.DayLength * 0.6f));
    }

    [Fact]
    public void FogLiesInTheMorningOnly()
    {
        using var party = new Party("--seed=5");
        party.Seconds(1.5f);
        Assert.InRange(party.World.fogK, 0.8f, 1);
        party.Seconds(14);
        Assert.Equal(0, party.World.fogK);
    }

    [Fact]
    public void EachPlayerSeesTheSkyOfHisOwnHeight()
    {
        using var party = new Party("--seed=5");
        var world = party.World;
        Seat.Second.Hero = ViewStage.Add(100);
        party.Frames(2);
        // A lift of 500 should raise the sky by 0.4 · 500 = 200, the middle of the range below.
        world.SetLift(seat: 1, 500);
        party.Frames();
        var ground = World.SkyFrame;
        world.PlaceView(1);
        // X is the height of the lowest sky in view. It rises by 0.4 of the view's lift.
        Assert.InRange(World.SkyFrame.X - ground.X, 150, 250);
        world.PlaceView(0);
        Assert.Equal(ground, World.SkyFrame);
        Seat.Second.Hero = null;
    }
}
