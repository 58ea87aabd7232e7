using Tarnwel;

namespace Game.Tests.Fx;

public class FireworksTests
{
    /// <summary>For each frame: the number of the salute's shells in the air, and the next number of Dice.</summary>
    static List<(int Live, uint Throw)> Salute(bool withShow)
    {
        using var party = new Party("--seed=5");
        List<(int, uint)> seen = [];
        for (int frame = 0; frame < 330; frame++)
        {
            if (withShow && frame % 15 == 0) Fireworks.LaunchShow(new(50, 100));
            if (frame == 20) Fireworks.Launch(default, last: true);
            party.Frames();
            seen.Add((Fireworks.I?.Live ?? 0, Dice.Next()));
        }
        return seen;
    }

    [Fact]
    public void AShowChangesNeitherTheDiceNorTheEndOfASalute()
    {
        var alone = Salute(withShow: false);
        // Seconds for which the salute's only shell lives.
        Assert.InRange(alone.Count(frame => frame.Live == 1) / 60f, 3.5f, 4.4f);
        Assert.Equal(alone, Salute(withShow: true));
    }

    [Fact]
    public void ManyBurstsShareTenLightsAndGiveThemBack()
    {
        using var party = new Party("--seed=5");
        for (int i = 0; i < 12; i++) Fireworks.LaunchShow(new(0, 250));
        // A shell climbs 20 pixels at least before it bursts.
        int Lit() => Fireworks.I.Object.GetAll<Light2D>().Count(light =>
            light is { Enabled: true, Intensity: > 0, Object.Position.Y: > 269 });
        party.Seconds(2);
        Assert.Equal(10, Lit());
        party.Seconds(3);
        Assert.Equal(0, Lit());
    }

    /// <summary>People on a balcony have let off fireworks before the stand was opened.</summary>
    [Fact]
    public void ASaluteOnATestStandEndsToo()
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        Fireworks.LaunchShow(default);
        party.World.LendStage("Stand", things: new());
        Fireworks.Launch(default, last: true);
        party.Until(() => Fireworks.I.Live == 0, 6);
    }
}
