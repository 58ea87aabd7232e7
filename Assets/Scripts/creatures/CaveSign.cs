namespace Tarnwel;

/// <summary>The sign before a cave: what is known of it.</summary>
public partial class CaveSign : Entity
{
    public enum State { Dark, Lit, Blowing, Dead }
}
