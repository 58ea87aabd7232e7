namespace Tarnwel;

// What happens when a hero is lost: he wakes in a spare body, as long as there are any. After that the party ends, unless his
// partner can go on.
public sealed partial class World
{
    /// <summary>Bodies in which a lost hero can still wake. Both players draw on them.</summary>
    public int SpareBodies = Respawn.BODIES;

    public int UsedBodies => Math.Clamp(Respawn.BODIES - SpareBodies, 0, Respawn.BODIES);

    /// <summary>Decides what comes after a death: a new body, or the end of the party.</summary>
    /// <param name="who">The walker whose player has died.</param>
    /// <param name="onFoot">Whether the player was out of his walker.</param>
    public void HeroLost(Protagonist who, bool onFoot)
    {
        // The last frame of a walker whose player has left is nobody's death.
        if (Seat.Of(who) is not { Index: var seat }) return;
        if (GameOver || Respawn.Reviving(seat)) return;
        if (!NoStandOpen) ReviveOnStand(who, seat);
        else if (SpareBodies >= 1)
        {
            UseBody();
            Respawn.Begin(this, seat, direct: false);
        }
        else if (onFoot && PartnerUp(seat)) Respawn.Begin(this, seat, direct: true);
        else if (!KillLyingPartner(who, seat))
        {
            GameStats.Mark("death_last");
            // Ends the party.
            CoreStolen();
        }
    }

    /// <summary>
    /// Takes a spare body for a player who has died, if there is one, and notes the death. On a test stand it costs none.
    /// </summary>
    internal void UseBody()
    {
        if (SpareBodies < 1 || !NoStandOpen) return;
        GameStats.Mark("death_" + Math.Max(0, Respawn.BODIES + 1 - SpareBodies));
        SpareBodies--;
    }

    /// <summary>
    /// Lets a partner who lies wrecked die too, as nobody is left to raise him. Returns whether a partner's death, this
    /// one or an earlier one, can still be seen: the party ends only after that.
    /// </summary>
    static bool KillLyingPartner(Protagonist who, int seat)
    {
        var other = Partner(seat);
        if (!other.Lives() || other == who) return false;
        if (other.lying) other.DieLying();
        return other.DeathPlaying;
    }

    /// <summary>Whether one of two players lies wrecked, and waits for the other one.</summary>
    static bool SomebodyDown => Partner(seat: 0) is { lying: true } || Partner(seat: 1) is { lying: true };

    static Protagonist Partner(int seat) => !Seat.Two ? null : seat == 1 ? I.hero : Seat.Second.Hero;

    /// <summary>Whether a player's partner lives and doesn't lie wrecked, or will come back to life.</summary>
    /// <param name="seat">The player whose partner is meant: 0 asks about the second player.</param>
    public bool PartnerUp(int seat)
    {
        var other = Partner(seat);
        if (!other.Lives() || other.lying) return false;
        if (Respawn.Reviving(1 - seat)) return true;
        if (PartnerDying(seat)) return SpareBodies >= 1;
        return other.Status != Protagonist.Life.Dead;
    }
}
