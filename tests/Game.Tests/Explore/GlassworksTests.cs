using Tarnwel;
using static Tarnwel.GameInput;

namespace Game.Tests.Explore;

public class GlassworksTests
{
    /// <summary>Stands at a cabinet and holds the beam on it until it clicks, which costs a gram.</summary>
    static void Click(Explorer v, int cabinet)
    {
        var works = v.World.glassworks;
        v.Stand(works.Mirrors[cabinet].BeamAnchor().X);
        v.Party.Seconds(0.6f);
        const byte BEAM = 1 << (int)Command.Action;
        GameInput.First.Fed = new() { Held = BEAM, Pressed = BEAM };
        v.Party.Frames();
        GameInput.First.Fed = new() { Held = BEAM };
        v.Party.Until(() => works.Busy, 4);
        GameInput.First.Fed = new();
        v.Party.Until(() => !works.Busy, 2);
    }

    [Fact]
    public void EightGramsMeltThePlugAndTheRoomBehindItGivesAPlank()
    {
        using (var v = new Explorer("--glassworks", Explorer.SaveKey))
        {
            var (works, had) = (v.World.glassworks, v.Hero.Energy);

            // The first click wakes the mirrors. Each later one turns its cabinet's mirrors; these leave one step to go.
            foreach (int cabinet in (int[])[1, 0, 0, 0, 1, 2, 2]) Click(v, cabinet);
            v.Party.Seconds(7);
            v.PassDoor(works.Secret.Guests);
            Assert.Equal((false, false), (works.Open, works.Secret.Inside));

            Click(v, 2);
            Assert.Equal(8, had - v.Hero.Energy, 0.1f);
            Assert.Equal([1, 1, 1], works.Capture().pos);
            v.Party.Until(() => works.Open, 7);
            Assert.DoesNotContain(works.Mirrors, mirror => mirror.CanAccept());
            v.PassDoor(works.Secret.Guests);
            // The room goes on for 326 pixels, and its wall stops him.
            v.Walk(1, 8);
            Assert.InRange(v.Hero.X - works.Secret.X, 300, 390);
            v.Stand(works.Secret.Chest.X - 60);
            v.Party.Seconds(6);
            v.Press(Command.Action);
            v.Party.Seconds(3);
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey))
        {
            var room = v.World.glassworks.Secret;
            Assert.Equal((true, true, 1), (room.Inside, room.Chest.Taken, v.Hero.PackPlanks));
        }
    }

    /// <summary>With this key the puzzle solves itself, and the melt begins between these two times.</summary>
    [Theory]
    [InlineData(1.5f, false)]
    [InlineData(4,    true)]
    public void NightStopsTheLensButNotAMeltThatHasBegun(float nightAfter, bool opens)
    {
        using var v = new Explorer("--glassworks=solve");
        v.Party.Seconds(nightAfter);
        v.World.CycleT = World.DayLength;
        v.Party.Seconds(8);
        Assert.Equal((true, opens), (v.World.IsNight, v.World.glassworks.Open));
    }

    [Fact]
    public void TheRaysStayForWhoWaitsOutsideWhileHisPartnerIsInTheRoom()
    {
        using var v = new Explorer("--glassworks=solve", "--coop");
        v.Party.Until(() => v.World.glassworks.Open, 12);
        // As over the network, each has a view of his own; half a screen can't be had without a window.
        Lockstep.On = Lockstep.Pair = true;
        v.PassDoor(v.World.glassworks.Secret.Guests);
        var ray = Scenes.Find("ray").Get<SpriteRenderer>();
        Assert.Equal((true, 1f, World.ViewOnlyLayer(seat: 1)), (ray.Enabled, ray.Color.A, ray.Object.Layer));

        v.PassDoor(v.World.glassworks.Secret.Guests);
        Assert.Equal((true, SunShafts.CLEAR_LAYER), (ray.Enabled, ray.Object.Layer));
    }

    [Fact]
    public void PollenLeavesTheDialsOfTheMirrorsFree()
    {
        using var v = new Explorer("--glassworks");
        (GameConfig.I.rifts.pollenOnset, GameConfig.I.rifts.pollenFall) = (1, 80);
        v.World.HoldPollen(on: true);
        v.Party.Seconds(12);
        Assert.True(Enumerable.Range((int)v.Hero.X - 100, 200).Max(static x => MonsterPollen.I.Top(x)) > 9);
        foreach (var mirror in v.World.glassworks.Mirrors) Assert.InRange(MonsterPollen.I.Top(mirror.Foot.Value.Center.X), 0, 6);
    }

    /// <summary>The arch shows a painted desert in the sun. Only a shade that lies over the picture makes it dark.</summary>
    [Theory]
    [InlineData(false, 0.5f, 0.9f)]
    [InlineData(true, 0.95f, 1)]
    public void TheDesertInTheRoomsArchIsDarkAtNight(bool night, float least, float most)
    {
        using var v = new Explorer("--glassworks=secret");
        v.World.CycleT = night ? World.DayLength : World.DayLength / 2;
        v.Party.Seconds(1);
        Assert.Equal(night, v.World.IsNight);
        v.World.CycleT = World.NightLength / 2;   // the middle of the night; by day an hour of full light
        var room = v.World.glassworks.Secret;
        v.PassDoor(room.Guests);
        Assert.True(room.Inside);
        var shade = room.Object.GetAll<SpriteRenderer>().Single(picture => picture.Object.Name.Contains("_door"));
        Assert.InRange(shade.Color.A, least, most);
    }

    [Fact]
    public void APlugWithoutPicturesMeltsAllTheSame()
    {
        using var v = new Explorer("--glassworks=solve");
        const System.Reflection.BindingFlags OWN =
            System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance;
        typeof(Glassworks).GetField("plugFrames", OWN).SetValue(v.World.glassworks, null);
        v.Party.Until(() => v.World.glassworks.Open, 8);
    }

    [Fact]
    public void AnOddRecordLeavesEveryCabinetUsable()
    {
        using var v = new Explorer("--glassworks");
        var works = v.World.glassworks;
        works.Restore(new() { has = true, woken = true, pos = [5, -1], wallet = [-2, 7] });
        // There are four positions, and they go round; a mirror that the record lacks stands as at the beginning.
        Assert.Equal([1, 3, 2], works.Capture().pos);
        Assert.All(works.Mirrors, mirror => Assert.True(mirror.CanAccept() && mirror.Wallet >= 0));
    }

    [Fact]
    public void WhoeverIsInTheRoomCanLeaveItWhateverTheRecordSaysOfThePlug()
    {
        using var v = new Explorer("--glassworks=secret");
        var works = v.World.glassworks;
        v.PassDoor(works.Secret.Guests);
        works.Restore(new() { has = true });
        v.PassDoor(works.Secret.Guests);
        Assert.False(works.Secret.Inside);
    }
}
