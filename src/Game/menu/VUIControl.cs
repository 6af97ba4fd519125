namespace Zelko;

/// <summary>A control of a menu: the sender of a control event.</summary>
public class VUIControl : Component;
