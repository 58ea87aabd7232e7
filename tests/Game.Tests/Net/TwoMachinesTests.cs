using Tarnwel;
using InputTick = Tarnwel.GameInput.InputTick;

namespace Game.Tests.Net;

/// <summary>
/// One party, played in this process as the host's machine computes it and then as the guest's does. It finds what depends on a
/// machine's own view or on the frames in which it waits, and takes a fraction of the time of a match between two processes.
/// </summary>
public class TwoMachinesTests
{
    /// <summary>Ticks that are played, between two looks at the world, and until each player presses other keys.</summary>
    const int TICKS = 3600, LOOK_EVERY = 15, WHIM_LASTS = 40;

    /// <summary>
    /// The guest's machine sees the world from nearer, and shows twisters throw up whoever stands outside, again and again: neither
    /// may change play. With two players in orbit, each camera hangs over another place of the base, which has to fight alone.
    /// </summary>
    [Theory]
    [InlineData("--crew --hurricane --night --day=8", true)]
    [InlineData("--crew --walls --night --day=6", true)]
    [InlineData("--crew --walls --free --hurricane --night --day=8", false)]
    [InlineData("--rocketfrogs", false)]
    public void TheSameHappensOnBothMachines(string keys, bool inOrbit)
    {
        var (host, guest) = (Play(seat: 0, keys, inOrbit), Play(seat: 1, keys, inOrbit));
        for (int i = 0; i < host.Count; i++) Assert.Equal(host[i], guest[i]);
    }

    /// <summary>Returns how the world looks four times a second.</summary>
    static List<string> Play(int seat, string keys, bool inOrbit)
    {
        // Without a window, a guest's machine would take the host's camera for its own.
        string[] view = seat == 1 ? ["--net-guestview"] : [];
        using var party = new Party(["--seed=5", "--coop", .. view, .. keys.Split(' ')]);
        party.Until(() => Seat.Two && party.World.Opened, 5);
        (Lockstep.On, Lockstep.Pair, Lockstep.LocalSeat) = (true, true, seat);
        if (seat == 1) GameConfig.I.game.viewScale /= 2;
        if (inOrbit)
        {
            RocketDock.I.TakeAboard(seat: 1);
            RocketFlight.Platform();
        }

        var seen = new List<string>();
        var whim = new Random(5);
        InputTick[] input = new InputTick[Seat.MAX];
        for (int tick = 0; tick < TICKS; tick++)
        {
            for (int i = 0; i < Seat.MAX; i++)
                input[i] = tick % WHIM_LASTS == 0 ? Whim(whim) : input[i] with { Pressed = 0, Firm = 0 };
            GameInput.First.Feed(input[0]);
            GameInput.Second.Feed(input[1]);
            GameInput.Feeding = true;
            if (seat == 1) TwisterToss.Sweep(0, half: float.MaxValue);
            party.Frames();
            // The host waits in every third tick, the guest in every seventh.
            if (tick % (3 + 4 * seat) == 0) Wait(party);
            if (tick % LOOK_EVERY == 0) seen.Add($"{World.I.hero.Energy} {Seat.Second.Hero.Energy} {party.Picture()}");
        }
        Assert.Equal((inOrbit, inOrbit), (World.InOrbit(seat: 0), World.InOrbit(seat: 1)));
        (Lockstep.On, Lockstep.Pair, Lockstep.LocalSeat) = (false, false, 0);
        return seen;
    }

    /// <summary>Any of the commands except a boost, and a stick that is pushed left, right or not at all.</summary>
    static InputTick Whim(Random whim)
    {
        byte commands = (byte)whim.Next(1 << (int)GameInput.Command.Boost);
        return new() { Held = commands, Pressed = commands, Firm = commands, Axis = (sbyte)(127 * whim.Next(-1, 2)) };
    }

    /// <summary>A frame in which the world stands still, as when input of the other side is late.</summary>
    static void Wait(Party party)
    {
        var loop = FrameLoop.Current;
        FrameLoop.Install([.. loop.Select(static phase =>
            phase with { Steps = [.. phase.Steps.Where(static step => !BootLoop.Scripted(step.Kind))] })]);
        party.Frames();
        FrameLoop.Install(loop);
    }
}
