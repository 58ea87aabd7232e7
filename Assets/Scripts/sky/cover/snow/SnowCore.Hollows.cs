namespace Tarnwel;

// How deep snow lies around things that it would hide.
public partial class SnowCore
{
    /// <summary>Maximum depth at the foot of most things that lie in a hollow: the one with which a party begins.</summary>
    protected override float Borne => Math.Max(SHALLOW, Cfg.start);
}
