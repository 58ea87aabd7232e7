namespace Tarnwel;

/// <summary>A hostile creature.</summary>
public abstract partial class Enemy : Entity
{
    /// <summary>The kind's number in the <see cref="Bestiary"/>.</summary>
    public int KindNumber => Bestiary.NumberOf(GetType());
}
