namespace Tarnwel;

/// <summary>The outpost's mast: it takes the energy that opens the portal.</summary>
[NotSaved("приёмник аванпоста: встаёт вместе с ним")]
public sealed partial class OutpostReceiver : Entity
{
    [Party] public static readonly List<OutpostReceiver> All = [];
}
