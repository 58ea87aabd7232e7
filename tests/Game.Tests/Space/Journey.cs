using Tarnwel;
using static Tarnwel.GameInput;
using static Tarnwel.PlatformVisit;

namespace Game.Tests.Space;

/// <summary>The first player's way from one biome to another, by the hologram's buttons.</summary>
sealed class Journey(Party party)
{
    readonly Visitor me = new(party);

    public BiomeHolo Holo => me.Visit.Bay.Holo;

    /// <summary>Puts the rocket on the station at once, and the player into the pod at the bottom of its shaft.</summary>
    public void Ascend()
    {
        party.Seconds(3);
        // The visit starts at the hologram, in the pod's shaft.
        HoloDemo = true;
        RocketFlight.Platform();
    }

    public void AwaitGlobe() => party.Until(() => me.Visit?.Bay?.Holo.Ready == true, 30);

    /// <summary>Holds Down, which confirms at the hologram, until the visit has reached this state.</summary>
    public void Confirm(State then)
    {
        me.Hold(Command.Down);
        me.Await(then);
        // Releases the key, and lets the game see that: a key that is held on confirms nothing more.
        me.Lean(side: 0);
        party.Frames();
    }

    /// <summary>Flies the station to a biome and confirms again; ends when the pod is being prepared.</summary>
    public void Choose(string biome)
    {
        AwaitGlobe();
        for (int i = 0; i < Biomes.All.Length && Holo.Selected.Key != biome; i++)
        {
            me.Press(Command.Right);
            party.Frames(2);
        }
        Confirm(State.Fly);
        AwaitGlobe();
        Confirm(State.Prep);
    }

    /// <summary>Ends in the first frame of the world in which the pod comes down (coldDescent).</summary>
    public void Arrive() => party.Until(() => World.coldDescent > 0 && !World.Departing, 60);

    public void Land() =>
        party.Until(() => World.coldDescent == 0 && !RocketFlight.Active && !ShuttleDrop.Active && Astronaut.Out, 120);

    public void To(string biome)
    {
        Choose(biome);
        Arrive();
        Land();
        Assert.Equal(biome, Biomes.Current.Key);
    }
}
