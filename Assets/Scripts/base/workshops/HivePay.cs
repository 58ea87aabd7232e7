namespace Tarnwel;

/// <summary>The mast at a workshop's bay that takes its price.</summary>
[NotSaved("касса мастерской: плату пишет сама мастерская (RocketFactorySave)")]
public sealed partial class HivePay : Entity
{
    [Party] public static readonly List<HivePay> All = [];

    public float Cost;

    /// <summary>Grams paid.</summary>
    public float Energy;

    /// <summary>The bay wants to be paid now.</summary>
    public bool Open;

    /// <summary>How far below the mast's foot its column of light starts.</summary>
    public float BeamDrop = 1;

    [Unbuilt] public bool Full => false;

    /// <summary>The pips stand over the gate. A mast without a length of its own is as long as the hive's.</summary>
    [Unbuilt]
    public void Init(float x, float gate, float cost, int side, float foot, float pips, Func<float> mast = null,
        int order = 0) { }

    /// <summary>Uses up what was paid.</summary>
    [Unbuilt] public void Spend() { }
}
