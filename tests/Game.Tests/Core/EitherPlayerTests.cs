using Game.Tests.Save;
using Tarnwel;

namespace Game.Tests.Core;

public class EitherPlayerTests
{
    /// <summary>Pixels from one place to the next, and frames that the traveller stays at each.</summary>
    const int STEP = 900, STAY = 300;

    /// <summary>
    /// Parts of a party's record that tell of the players themselves, and energy: every backpack lets a beam begin at its own pace.
    /// </summary>
    static readonly string[] THEIR_OWN = [".hero", ".secondSeat", ".inRoom", ".stats", ".charge", ".station"];

    /// <summary>
    /// One of two travels all over the map, walks, beams and boosts, while his partner is far away. The world becomes the
    /// same, whichever of them it is.
    /// </summary>
    [Fact]
    public void TheWorldAnswersTheSecondPlayerAsItDoesTheFirst()
    {
        var (first, second) = (Travel(seat: 0), Travel(seat: 1));
        Assert.True(first.Count > 10);
        for (int i = 0; i < first.Count; i++)
        {
            var differences = RoundTripTests.Differences(first[i], second[i], "record");
            Assert.DoesNotContain(differences, line => !THEIR_OWN.Any(part => line.Split(':')[0].Contains(part)));
        }
    }

    /// <summary>Returns the party's record after each place.</summary>
    static List<SaveData> Travel(int seat)
    {
        using var party = new Party("--seed=5", "--day=4", "--peace", "--coop");
        party.Frames(5);
        party.Until(() => !Seat.Second.Hero.LeavingBase, 15);
        var (traveller, partner) = (Seat.All[seat], Seat.All[1 - seat]);
        partner.Input.Fed = default(GameInput.InputTick);
        List<SaveData> records = [];
        for (float x = World.WorldLo + STEP; x < World.WorldHi; x += STEP)
        {
            partner.Hero.X = Math.Abs(x) < 1500 ? 3000 : 0;
            (traveller.Hero.X, traveller.Hero.Vx, traveller.Hero.Facing, traveller.Hero.Energy) = (x, 0, 1, 8);
            for (int i = 0; i < STAY; i++)
            {
                traveller.Input.Fed = Presses(i);
                party.Frames();
            }
            records.Add(party.World.Capture());
        }
        return records;
    }

    /// <summary>The traveller walks, holds the beam, and boosts; the beam's key is pressed once.</summary>
    static GameInput.InputTick Presses(int frame)
    {
        const byte BEAM = 1 << (int)GameInput.Command.Action;
        return frame switch
        {
            < 100 => new() { Axis = 127 },
            100 => new() { Held = BEAM, Pressed = BEAM, Firm = BEAM },
            < 180 => new() { Held = BEAM },
            _ => new() { Axis = 127, Boost = true },
        };
    }
}
