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
    /// Begins a player's return to life again after a load. The biome stands still for him again if it did when the party was
    /// saved, unless his partner is on the ground. A partner who has yet to begin his own return counts as on the ground: his
    /// walker must be able to move for that.
    /// </summary>
    /// <param name="direct">Whether he comes down by shuttle at once, which needs no spare body.</param>
    public void ReviveAgain(int seat, bool direct)
    {
        if (respawnHoldResume && (!Seat.Two || SeatOffGround(1 - seat))) HoldForRespawn(on: true);
        Respawn.Begin(this, seat, direct);
    }

    /// <summary>
    /// Lets the absent second player pay for the repair of the first one, who lay wrecked when the party was saved: his record
    /// loses this energy, as far as it goes.
    /// </summary>
    public void AbsentPays(float grams)
    {
        if (secondRecord is { } saved) saved.hero.energy = Math.Max(0, saved.hero.energy - grams);
        Log.Info("Кооп: напарника в поднятой партии нет — лежачего подняли за его граммы");
    }

    /// <summary>
    /// Takes a spare body for a second player who joins again after the party was left while he died. One who lay wrecked costs
    /// nothing: he comes in a new walker.
    /// </summary>
    internal void PayForSecond(HeroSave saved)
    {
        if (saved.fate == HeroSave.Fate.Dying) UseBody();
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
