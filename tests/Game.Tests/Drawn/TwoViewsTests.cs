using Tarnwel;

namespace Game.Tests.Drawn;

/// <summary>What two players in front of one screen see while one of them is away.</summary>
public class TwoViewsTests
{
    /// <summary>Seconds from a death until the screen is black: the cut turns first.</summary>
    const float UNTIL_DARK = 2.3f;

    static WindowParty Die(int seat)
    {
        var window = new WindowParty(["--seed=5", "--peace", "--coop"]);
        window.Party.Seconds(6);
        window.World.PlatformVisited = true;
        Respawn.Begin(window.World, seat, direct: false);
        return window;
    }

    /// <summary>Returns whether the first player's half of the screen is black, and the second player's.</summary>
    static (bool First, bool Second) Black(WindowParty window)
    {
        window.Draws = true;
        window.Party.Frames(3);
        var pixels = window.Take().Pixels;
        bool low = Black(pixels.AsSpan(..(pixels.Length / 2))), high = Black(pixels.AsSpan((pixels.Length / 2)..));
        window.World.SeatPart(0, out var inside, out _);
        return inside.Y > 0 ? (high, low) : (low, high);
    }

    /// <summary>Whether most pixels are black: a card that tells of an achievement may lie over them.</summary>
    static bool Black(ReadOnlySpan<Color32> pixels)
    {
        int black = 0;
        foreach (var pixel in pixels)
            if (Math.Max(pixel.R, Math.Max(pixel.G, pixel.B)) < 3) black++;
        return black > 0.8f * pixels.Length;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void OnlyTheDeadPlayersHalfGoesBlack(int seat)
    {
        using var window = Die(seat);
        window.Party.Seconds(UNTIL_DARK);
        Assert.Equal((seat == 0, seat == 1), Black(window));
    }

    [Fact]
    public void WhoeverLeavesInSpaceLeavesADarkHalfAndSeesAgainWhenHeComesBack()
    {
        using var window = Die(seat: 1);
        window.Party.Until(() => window.World.SecondAloft, 10);
        window.Party.Seconds(4);
        window.World.LeaveSecond();
        window.Party.Frames(3);
        Assert.Equal((false, true), Black(window));
        Assert.Equal(Color.Black, window.World.cutVeil.Color);
        window.World.JoinSecond();
        Assert.Equal(0, window.World.cutVeil.Color.A);
    }
}
