namespace Tarnwel;

/// <summary>The hall under the headquarters where walkers wait for their pilots.</summary>
public sealed partial class SecretHangar : Component;
