using static Tarnwel.GlassworksKit;

namespace Tarnwel;

// Saves and restores the puzzle, and sets it up for launch keys.
public sealed partial class Glassworks
{
    public GlassworksSave Capture() => new()
    {
        has = true, woken = Woken, open = Open, pos = [.. pos],
        wallet = [.. Mirrors.Select(mirror => mirror.Wallet)], greeted = [.. Mirrors.Select(mirror => mirror.Greeted)],
    };

    /// <summary>Restores the puzzle. A melt that was under way begins again.</summary>
    public void Restore(GlassworksSave s)
    {
        if (s is not { has: true }) return;
        (Woken, Open, heat, meltT) = (s.woken, s.open, 0, -1);
        for (int i = 0; i < Mirrors.Length; i++)
        {
            var mirror = Mirrors[i];
            pos[i] = i < s.pos.Count ? Maths.Repeat(s.pos[i], Positions) : Start[i];

            // The payment that fills a wallet counts as a click and empties it. A wallet that was restored full would stay full
            // and take no more payments. So at least a hundredth of a gram, 1 / CENT, stays missing.
            mirror.Wallet = Math.Clamp(s.wallet.ElementAtOrDefault(i), 0, GlassMirror.Cost - 1 / Grams.CENT);
            mirror.Greeted = s.greeted.ElementAtOrDefault(i);
            if (mirror.Greeted) Log.Info($"Стеклодувня: тумбочка {i + 1} уже здоровалась (из записи)");
            if (Woken) Stand(i, pos[i]);
            else mirror.SetDead();
        }
    }

    /// <summary>Shows a mirror awake and in one of its positions, without waking or turning it.</summary>
    void Stand(int mirror, int position)
    {
        pos[mirror] = position;
        Mirrors[mirror].SetLive(armAngle: PosAngle[mirror][position], rayDeg: PosDeg[mirror][position]);
    }

    /// <summary>Turns the mirrors so that one click of the first cabinet solves the puzzle.</summary>
    public void DebugNearly()
    {
        Woken = true;
        for (int i = 0; i < Mirrors.Length; i++) Stand(i, i == 0 ? Target - 1 : Target);
    }

    /// <summary>Turns the mirrors so that one click is missing, which comes by itself after a second.</summary>
    public void DebugSolve()
    {
        DebugNearly();
        autoClick = 1;
    }

    public void DebugOpen()
    {
        DebugNearly();
        Stand(mirror: 0, Target);
        Open = true;
    }
}
