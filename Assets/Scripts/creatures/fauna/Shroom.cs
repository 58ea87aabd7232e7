namespace Tarnwel;

public partial class Shroom : Grazer;
