using System.Reflection;
using Game.Tests.Drawn;
using Tarnwel;

namespace Game.Tests.Space;

/// <summary>The photo behind which one biome is changed for another; it exists only in a window.</summary>
public class FlightCoverTests
{
    /// <summary>Number of looks at the screen, 12 frames apart, after which the photo must have gone.</summary>
    const int MOST_LOOKS = 50;

    /// <summary>Largest share of changed pixels with which the platform still counts as being on the screen.</summary>
    const float MOST_CHANGED = 0.45f;

    static WindowParty Play(params string[] keys) =>
        new(["--seed=5", "--peace", "--holo", "--save=" + Path.Combine(Folders.Persistent, "party.json"), .. keys]);

    /// <summary>
    /// How much the upper fifth of the screen differs, 0 to 1. The deck is there, and none of the swaying ribbons.
    /// </summary>
    static float Changed(Photo from, Photo to) => from.Changes(to, from).Pixels.TakeLast(from.Pixels.Length / 5)
        .Average(static pixel => pixel.R / 255f);

    [Fact]
    public void ThePlatformStaysOnTheScreenThroughBothLoadsAndBothPlayersStayInThePod()
    {
        using var window = Play("--coop");
        var (party, journey) = (window.Party, new Journey(window.Party));
        party.Frames(10);
        Assert.True(RocketFlight.ResumeDeck(seat: 1, x: float.NaN) && RocketFlight.SeatIntoPod());
        journey.AwaitGlobe();
        window.World.NextBiome = "desert";
        journey.Confirm(PlatformVisit.State.Prep);
        party.Until(() => journey.Holo.Gone, 10);
        var before = window.Take();
        window.Draws = true;
        party.Until(() => FlightCover.Active, 10);
        window.Draws = false;
        int hidden = 0;
        for (int look = 0; FlightCover.Active || FlightCover.Pending; look++)
        {
            var now = window.Take();
            if (RocketFlight.Active && Scenes.Find("FlightCoverEye 0").Lives()) hidden++;
            if (Changed(before, now) > MOST_CHANGED || look > MOST_LOOKS) Assert.Fail($"Look {look}: {now.Keep("cover")}");
            party.Frames(12);
        }
        Assert.True(hidden < 2, "The photo still hides the new platform. On a slow computer it would hide the pod's drop, too.");
        Assert.Equal(("desert", PlatformVisit.State.Prep), (Biomes.Current.Key, PlatformVisit.Current.Now));
        Assert.True(RocketFlight.I.ShuttleTwo);
        party.Until(() => ShuttleDrop.I is { Carries: true }, 10);
        Assert.DoesNotContain(Scenes.Objects(), static go => go.Name.StartsWith("Flight", StringComparison.Ordinal));
    }

    /// <summary>
    /// The player goes to another window while the biome loads. Night would fall on the biome long before he comes back.
    /// </summary>
    [Fact]
    public void TheGameWaitsForWhoeverLeftItsWindowOnTheWay()
    {
        using var window = Play();
        var (party, journey) = (window.Party, new Journey(window.Party));
        ReleaseMode.Toggle();
        journey.AwaitGlobe();
        window.World.NextBiome = "desert";
        journey.Confirm(PlatformVisit.State.Prep);
        party.Until(() => FlightCover.Active, 20);
        typeof(App).GetMethod("SetFocus", BindingFlags.NonPublic | BindingFlags.Static).Invoke(null, [false]);
        party.Until(() => !FlightCover.Active && !FlightCover.Pending && !BootLoop.Running, 60);
        party.Seconds(2);
        Assert.Equal((true, "desert", true), (ReleaseMode.On, Biomes.Current.Key, ReleaseMenu.IsOpen));
    }

    /// <summary>The lab's bank gets the planks at once, and not only when the game is started again.</summary>
    [Fact]
    public void AFriendAtAnotherMachineWhoLeavesWhileTheBiomeLoadsLeavesHisPlanksToTheParty()
    {
        using var window = Play();
        var (party, journey) = (window.Party, new Journey(window.Party));
        journey.AwaitGlobe();
        window.World.secondRecord = new() { seated = true, hero = new() { planks = 2 } };
        window.World.NextBiome = "desert";
        journey.Confirm(PlatformVisit.State.Prep);
        party.Until(() => ShuttleDrop.Active, 60);
        Assert.Equal(("desert", 2), (Biomes.Current.Key, party.World.PlankBank));
    }

    [Fact]
    public void ADepartureThatIsCalledOffLeavesNothingOnTheScreen()
    {
        using var window = Play();
        new Journey(window.Party).AwaitGlobe();
        window.World.StartRoutine(FlightCover.Shoot(window.World, PlatformVisit.Current.Bay, OrbitalPlatform.Shared, span: 1));
        window.Party.Until(() => FlightCover.Pending, 1);
        var sign = Canvas.Make("sign", order: 1);
        FlightCover.Depart();
        Assert.True(sign.Object.Kept);
        FlightCover.Cancel();
        window.Party.Frames();
        Assert.False(FlightCover.Pending || sign.Lives() || Scenes.Find("FlightVoice").Lives());
    }
}
