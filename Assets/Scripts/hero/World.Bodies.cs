namespace Tarnwel;

// A lost hero wakes in a spare body, as long as there are any.
public sealed partial class World
{
    public int SpareBodies = Respawn.BODIES;

    public int UsedBodies => Math.Clamp(Respawn.BODIES - SpareBodies, 0, Respawn.BODIES);

    public void HeroLost(Protagonist who, bool onFoot)
    {
        // The last frame of a walker whose player has left is nobody's death.
        if (who.Lives() && Seat.Of(who) == null) return;
        int seat = Seat.Second.Hero.Lives() && who == Seat.Second.Hero ? 1 : 0;
        if (GameOver || Respawn.Reviving(seat)) return;
        if (SpareBodies >= 1)
        {
            GameStats.Mark("death_" + Math.Max(0, Respawn.BODIES + 1 - SpareBodies));
            SpareBodies--;
            Respawn.Begin(this, seat, direct: false);
        }
        else if (onFoot && PartnerUp(seat)) Respawn.Begin(this, seat, direct: true);
        else if (!PartnerStillDies(who, seat))
        {
            GameStats.Mark("death_last");
            CoreStolen();
        }
    }

    /// <summary>The party was saved while he came back.</summary>
    public void ReviveAgain(int seat, bool direct)
    {
        if (respawnHoldResume) HoldForRespawn(true);
        Respawn.Begin(this, seat, direct);
    }

    /// <summary>
    /// A wreck that was waiting for its partner comes back without him: what he carried pays for the repair, as far as it goes.
    /// </summary>
    public void AbsentPays(float grams)
    {
        if (secondRecord is { } saved) saved.hero.energy = Math.Max(0, saved.hero.energy - grams);
        Log.Info("Кооп: напарника в поднятой партии нет — лежачего подняли за его граммы");
    }

    /// <summary>The second player comes back from the base after the party was left while he lay or died: that still has its price.</summary>
    void SettleSecond(HeroSave saved)
    {
        if (saved.fate == HeroSave.Fate.Dying && SpareBodies > 0) SpareBodies--;
        else if (saved.fate == HeroSave.Fate.Lying) hero.Energy = Math.Max(0, hero.Energy - (HeroWreckMast.Price - saved.repaid));
    }

    /// <summary>Nobody is left to raise a lying partner, so he dies too; the party ends when that has been seen.</summary>
    static bool PartnerStillDies(Protagonist who, int seat)
    {
        var other = Partner(seat);
        if (!other.Lives() || other == who) return false;
        if (other.lying) other.DieLying();
        return other.DeathPlaying;
    }

    static Protagonist Partner(int seat) => !Seat.Two ? null : seat == 1 ? I.hero : Seat.Second.Hero;

    /// <summary>The other player is still in the game.</summary>
    public bool PartnerUp(int s)
    {
        var other = Partner(s);
        if (!other.Lives() || other.lying) return false;
        if (Respawn.Reviving(1 - s)) return true;
        if (PartnerDying(s)) return SpareBodies >= 1;
        return other.Status != Protagonist.Life.Dead;
    }
}
