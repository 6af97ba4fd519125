namespace Zelko.Content;

/// <summary>The seven places round the village square, from left to right.</summary>
public enum VillagePlace { Store, Forge, Tavern, Gate, Skills, Camp, Market }
