namespace Tarnwel;

// Damage to the titans, by the buttons and by creatures. One without hit points blows up and its pilot gets away on foot; when
// all is quiet again, the titan is put back.
public sealed partial class TitanStand
{
    /// <summary>Sorting order of the explosion.</summary>
    const int BLAST_ORDER = TitanField.ORDER + 40;

    /// <summary>Damage that a titan shows while it blows up.</summary>
    const float BATTERED = 0.9f;

    /// <summary>Pieces of the titan that has blown up.</summary>
    readonly List<TitanWreckPart> blastParts = [];

    /// <summary>Damage that every titan begins with, from 0 to 1.</summary>
    float damage;

    /// <summary>The titan that is blowing up or waits to be put back; null without one.</summary>
    Body blasted;

    /// <summary>Whether the explosion is over, so that the titan can be put back.</summary>
    bool restoreWanted;

    /// <summary>True from a titan's explosion until the titan is put back.</summary>
    public bool BlastRuns => blasted != null;

    /// <summary>Damage, from 0 to 1, of the titan that is steered, or else of the nearest; without a titan, what all begin with.</summary>
    public float Damage => lead?.Damage ?? damage;

    /// <summary>Whether every titan begins with this damage, from 0 to 1.</summary>
    public bool IsStartDamage(float share) => Maths.Near(damage, share);

    /// <summary>Gives this damage, from 0 to 1, to all titans, also to those that are still to come.</summary>
    public void SetDamage(float share)
    {
        damage = share;
        foreach (var titan in titans) titan.Damage = share;
    }

    bool Blasting(Body titan) => blasted == titan;

    /// <summary>Damages a titan, which blows up once it has no hit points left.</summary>
    /// <param name="dmg">Hit points; titan.Damage counts the share that is gone.</param>
    void HitTitan(Body titan, float dmg)
    {
        if (dmg <= 0) return;
        titan.Damage = Math.Min(1, titan.Damage + dmg / Math.Max(1, Cfg.hp));
        Sfx.At("titan_hit", titan.BodyX);
        if (titan.Damage >= 1) Blow(titan);
    }

    /// <summary>Blows up the titan that has a pilot, or else the nearest one.</summary>
    public void Blow()
    {
        RestoreAfterBlast(force: true);
        if (titans.Exists(static titan => titan.Swap.Playing)) return;
        Blow(titans.Where(IsUp).MinBy(static titan => titan.Swap.InTitan ? -1 : titan.Away));
    }

    /// <summary>
    /// Blows up a titan. The world's own hero is put into it first, unless he is on foot, so that he is seen getting away.
    /// </summary>
    void Blow(Body titan)
    {
        RestoreAfterBlast(force: true);
        if (titan == null || blasted != null || titan.Swap.Playing) return;
        // Active: the pilot has left his walker, on foot or for another machine.
        if (realHero && !Astronaut.Active && !titan.Swap.InTitan)
        {
            foreach (var other in titans) other.Swap.Vacate();
            Resume(titan, pilot: true);
        }
        titan.Damage = BATTERED;
        blasted = titan;
        TitanBlast.Begin(w, titan.Rig, BLAST_ORDER, () => Scatter(titan), () => restoreWanted = true);
    }

    /// <summary>Puts the wreck's pieces in the place of a titan that blows up, and lets its pilot get away.</summary>
    void Scatter(Body titan)
    {
        float x = titan.BodyX, heroX = titan.Swap.HeroX;
        int face = w.hero.Alive()?.Facing ?? 1;
        // Out: the pilot is on foot, and to be seen.
        bool escapes = realHero && titan.Swap.InTitan && !Astronaut.Out;
        var before = TitanWreckPart.All.ToHashSet();
        // Eject is for a titan without a pilot at its controls. One who is there gets away in a scene of his own, AstroEscape.
        if (escapes) titan.Swap.Lost();
        else titan.Swap.Eject();
        var head = TitanWreckPart.Scatter(w, x, Maths.Side(heroX - x), TitanField.SCATTER_Y);
        if (escapes) AstroEscape.Begin(w, head, heroX, face, seat: 0);
        if (realHero) TitanWreckCam.Start(w, x, seat: 0);
        blastParts.AddRange(TitanWreckPart.All.Where(part => !before.Contains(part)));
    }

    /// <summary>Puts a titan back that has blown up.</summary>
    /// <param name="force">Whether to do so even if the pilot is still on his way, or the wreck burns.</param>
    void RestoreAfterBlast(bool force)
    {
        if (!restoreWanted) return;
        if (!force && (AstroEscape.I != null || World.CamTarget.Alive() is TitanWreckCam || WreckSmolder.Live > 0)) return;
        var titan = blasted;
        foreach (var part in blastParts) part.Alive()?.Object.Discard();
        ForgetBlast();
        titan.Rig.Object.Position = new(titan.BodyX, 0);
        titan.Rig.SetVisible(true);
        titan.Rig.Flickered = false;
        Resume(titan, pilot: false);
        titan.Damage = damage;
    }

    void ForgetBlast()
    {
        blastParts.Clear();
        (blasted, restoreWanted) = (null, false);
    }
}
