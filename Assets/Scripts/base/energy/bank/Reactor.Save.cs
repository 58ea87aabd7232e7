namespace Tarnwel;

public sealed partial class Reactor
{
    /// <summary>Returns what is saved of the bank. A gain that is still pouring is saved as if it had arrived.</summary>
    public ReactorSave Capture() => new()
    {
        has = true, x = X, input = InGrams, output = Math.Min(OutCap, Grams.Snap(OutGrams + pending)),
        reacting = Reacting, stake = stake, moved = moved, rods = rodT, heat = heat, glow = glow,
    };

    public void Restore(ReactorSave s)
    {
        if (s is not { has: true }) return;
        InGrams = Math.Clamp(s.input, 0, InCap);
        OutGrams = Math.Clamp(s.output, 0, OutCap);
        Reacting = s.reacting;
        cool = Reacting || OutputEmpty ? 0 : 1;
        stake = Math.Max(0, s.stake);
        moved = Math.Clamp(s.moved, 0, stake);
        // Only older files have some gain left to pour.
        pending = Math.Max(0, s.pending);
        (rodT, heat, glow) = (Maths.Clamp01(s.rods), Maths.Clamp01(s.heat), Maths.Clamp01(s.glow));
        // A reaction ends at daybreak. If one is loaded by day, its daybreak is still due, and comes in the first frame.
        wasNight = Reacting || World.I.Lives() && World.I.IsNight;
        ShowRods();
    }
}
