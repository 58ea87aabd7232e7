using Tarnwel;
using static Tarnwel.GameInput;
using static Tarnwel.PlatformVisit;

namespace Game.Tests.Space;

/// <summary>
/// Players come, leave and go on from saves at random moments of their flights. In every order whoever is in the game must come
/// down with all that he owns.
/// </summary>
public class WayHomeTests
{
    /// <summary>Flights in one run.</summary>
    const int FLIGHTS = 4;

    static string SaveFile => Path.Combine(Folders.Persistent, "party.json");

    static Party Start(bool two) => new(["--seed=3", "--peace", "--save=" + SaveFile, .. two ? (string[])["--coop"] : []]);

    /// <summary>Grams and memory planks of both players, also of one who isn't there.</summary>
    static (float Grams, int Planks) Owned()
    {
        var save = World.I.Capture();
        var (second, here) = (save.secondSeat, save.secondSeat.seated ? 1 : 0);
        return (MathF.Round(save.hero.energy + here * second.hero.energy + Math.Max(0, second.baseGrams), 2),
            save.hero.planks + save.plankBank + here * second.hero.planks + second.basePlanks);
    }

    /// <summary>Does for a frame what leads a visitor of the platform down. Keys are tapped three times a second.</summary>
    static void Lead(int seat)
    {
        var input = Seat.All[seat].Input;
        input.Fed = default(InputTick);
        if (OrbitalPlatform.Shared == null || Of(seat) is not { } visit) return;
        bool tap = Dice.Tick % 20 == 0;
        float way = visit.Bay.PodX - visit.X;
        if (visit.Now == State.Gangway) input.Fed = new() { Axis = -127, Held = 1 << (int)Command.Left };
        else if (visit.Now == State.Free && Math.Abs(way) > 3) input.Fed = new() { Axis = (sbyte)(127 * Math.Sign(way)), Boost = true };
        else if (visit.Now == State.Free && tap) Tap(Command.Action);
        else if (visit.Now == State.Pod && tap) Tap(Command.Down);
        else if (visit.Now == State.PodDown && !tap) input.Fed = new() { Held = 1 << (int)Command.Down };

        void Tap(Command c) => input.Fed = new() { Held = (byte)(1 << (int)c), Pressed = (byte)(1 << (int)c) };
    }

    /// <summary>Whether all players are on the ground, and walk there or sit in their walkers.</summary>
    static bool AllDown => !World.TimeHeld && OrbitalPlatform.Shared == null && !ShuttleDrop.Active && !RocketFlight.Active &&
        Down(0) && (!Seat.Two || Down(1));

    static bool Down(int seat) => !Respawn.IsAway(seat) && !Halt.SeatInputBlocked(seat) && World.I.LiftOf(seat) == 0 &&
        (Seat.All[seat].Hero.Steered || AstroEscape.Of(seat) is { Out: true });

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AtWhateverMomentPlayersComeLeaveOrSaveTheyGetHomeWithAllTheyOwn(int order)
    {
        var chance = new Random(order);
        var party = Start(two: true);
        try
        {
            party.Seconds(3);
            (party.World.hero.Energy, Seat.Second.Hero.Energy) = (7.5f, 5.25f);
            party.World.hero.GivePlanks(3);
            party.Seconds(5);
            var owned = Owned();
            for (int flight = 0; flight < FLIGHTS; flight++)
            {
                foreach (var hero in Seat.All.Select(static seat => seat.Hero).Where(static hero => hero.Lives() && !hero.Steered))
                    SitDown(hero);
                // A flight that begins near the end of its ascent.
                RocketFlight.ToRibbons();
                for (int i = 0; i < 3; i++)
                {
                    for (int frames = chance.Next(1800); frames > 0; frames--) Play();
                    int what = chance.Next(3);
                    if (what == 0) Reload(two: Seat.Two && chance.Next(2) == 0);
                    else if (Seat.Two) party.World.LeaveSecond(cutOff: what == 1);
                    else party.World.JoinSecond();
                }
                party.Until(() =>
                {
                    Lead(0);
                    Lead(1);
                    return AllDown;
                }, 240, $"all are down from flight {flight}");
                party.Seconds(1);
                Assert.Equal(owned, Owned());
            }
        }
        finally
        {
            party.Dispose();
        }

        void Play()
        {
            Lead(0);
            Lead(1);
            party.Frames();
        }

        void Reload(bool two)
        {
            Assert.True(party.World.WriteSave());
            party.Dispose();
            party = Start(two);
            // In its first frames a party that was saved in orbit is yet to be taken up there.
            party.Frames(10);
        }
    }

    /// <summary>Puts a pilot who walks beside his walker back into it.</summary>
    static void SitDown(Protagonist hero)
    {
        AstroEscape.Of(hero.SeatNo)?.Object.DiscardNow();
        ParkedWalker.Hide(hero.SeatNo);
        Astronaut.Of(hero.SeatNo).Board(hero.X, face: 1);
    }
}
