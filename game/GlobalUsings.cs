// The hub's oldest parts keep the names under which other parts of the game know them.
global using Assets.Game._Airport_New.Scripts._Munto;
global using Assets.Game._Airport_New.Scripts.Munto;
