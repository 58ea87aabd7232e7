namespace Tarnwel;

/// <summary>The machine that the tree core stands on. It must be paid for and repaired before anything grows.</summary>
public sealed partial class Plinth : Entity
{
    public const int MAX_FIXERS = 3;

    /// <summary>Lets the lawn grow within half a minute.</summary>
    [Lasting("отладочный ключ или переключатель: живёт всю сессию")] public static bool MossDemo;

    public TreeCore Tree;

    /// <summary>Grams paid for the repair.</summary>
    public float Energy;
    [Unbuilt] public static float FixCost => 0;

    /// <summary>The arm that takes energy.</summary>
    [Unbuilt] public PlinthArm Taker { get; private set; }

    /// <summary>The arm that gives energy from the tree's store.</summary>
    [Unbuilt] public PlinthArm Giver { get; private set; }

    [Unbuilt] public float DeckY => 0;
    [Unbuilt] public float SpanLeft => 0;
    [Unbuilt] public float SpanRight => 0;

    [Unbuilt] public bool Paid => false;

    /// <summary>How far the repair has come, 0 to 1.</summary>
    [Unbuilt] public float Fixed { get; private set; }
    [Unbuilt] public bool Ready => false;
    [Unbuilt] public bool NeedsFix => false;
    [Unbuilt] public bool FixBusy => false;
    [Unbuilt] public Crew FixCrew => default;
    [Unbuilt] public int Fixers => 0;

    /// <summary>A raid ruined it.</summary>
    [Unbuilt] public bool Razed { get; private set; }

    /// <summary>What the tree asks to be paid now.</summary>
    [Unbuilt] public float Want { get; private set; }

    /// <summary>What is paid of it.</summary>
    public float Paying;
    [Unbuilt] public bool Payed => false;
    [Unbuilt] public void Ask(float cost) { }
    [Unbuilt] public void ClearAsk() { }

    [Unbuilt] public void Init(float x) { }

    /// <summary>Where a robot stands to repair it.</summary>
    [Unbuilt] public float WorkX(int slot) => 0;
    [Unbuilt] public void Repair(float delta) { }
    [Unbuilt] public void FixNow() { }
    [Unbuilt] public void Ruin() { }
}
