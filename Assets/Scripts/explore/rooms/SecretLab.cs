namespace Tarnwel;

/// <summary>The room under the pet lab, where planks are paid in and pets are swapped.</summary>
public sealed partial class SecretLab : Component;
